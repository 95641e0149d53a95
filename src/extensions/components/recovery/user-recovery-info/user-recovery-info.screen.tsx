import { nls } from "@/extensions/resources/nls/forgot-user";
import { CaptchaField } from "@/framework/elements/api/captcha-field";
import { Disclaimer } from "@/framework/elements/api/disclaimer";
import { field } from "@/framework/elements/api/field";
import { FormPage } from "@/framework/elements/api/form-page";
import { MobileInput } from "@/framework/elements/api/mobile-input";
import { TextField } from "@/framework/elements/api/text-field";
import { toLogin } from "@/framework/elements/api/visitor";
import { screen } from "@/framework/screen";
import { userRecoveryInfo } from "./view-model";

const { details, messages } = nls;
const notes = [messages.notes, messages.firstnote, messages.secondnote, messages.thirdnote];

/** Asks who has forgotten the user ID. */
export default screen(userRecoveryInfo, (vm) => (
  <FormPage onSubmit={vm.verify} onCancel={toLogin}>
    <p>{messages.enterDetails}</p>
    <TextField label={details.customerId} help={messages.customerIdPopup} required inputMode="numeric" {...field(vm, "partyId")} />
    <MobileInput label={details.mobileNumber} country={details.countryCode} mobile={vm.mobile} />
    <CaptchaField captcha={vm.captcha} />
    <Disclaimer>
      {notes.map((note) => (
        <p key={note}>{note}</p>
      ))}
    </Disclaimer>
  </FormPage>
));
