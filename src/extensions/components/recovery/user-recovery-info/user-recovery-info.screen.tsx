/*
 * Collects a customer ID, a mobile number and a captcha, the first step to a forgotten user ID.
 * The inputs write straight to the view model, and `vm.verify` checks them with the bank before it
 * opens the confirmation screen. After a rejection this form stays open, so the customer can
 * correct one entry and try again with a new captcha.
 */
import { CaptchaField } from "@/framework/elements/api/access/captcha-field";
import { toLogin } from "@/framework/elements/api/access/visitor";
import { Disclaimer } from "@/framework/elements/api/display/disclaimer";
import { field } from "@/framework/elements/api/fields/field";
import { MobileInput } from "@/framework/elements/api/fields/mobile-input";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { screen } from "@/framework/screen";
import { nls } from "../forgot-user.texts";
import { userRecoveryInfo } from "./view-model";

const { details, messages } = nls;
/**
 * The order here is the order on the screen. Each text is also its React key, so no two may be the
 * same.
 */
const notes = [messages.notes, messages.firstnote, messages.secondnote, messages.thirdnote];

/** Asks customers who have forgotten their user ID to identify themselves. */
export default screen(
  userRecoveryInfo,
  (vm) => (
    <FormPage onSubmit={vm.verify} onCancel={toLogin}>
      <p>{messages.enterDetails}</p>
      <TextField label={details.customerId} help={messages.customerIdPopup} required inputMode="numeric" {...field(vm, "partyId")} />
      <MobileInput label={details.mobileNumber} country={details.countryCode} mobile={vm.mobile} help={messages.mobileNoPopup3} />
      <CaptchaField captcha={vm.captcha} />
      <Disclaimer>
        {notes.map((note) => (
          <p key={note}>{note}</p>
        ))}
      </Disclaimer>
    </FormPage>
  ),
  { heading: nls.header.forgotUserName },
);
