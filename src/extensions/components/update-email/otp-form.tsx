/*
 * Renders the page on which the emailed code is entered, for both the update and the verify
 * screen. It holds no state of its own: the address the code went to, the entered code and the
 * handlers belong to the view model, and the calling screen supplies the message. The observer
 * wrapper renders it again when observable values it reads change, such as isSentAgain after
 * another code.
 */
import { observer } from "mobx-react-lite";
import { AnotherCode } from "@/framework/elements/api/access/another-code";
import { ReadOnly } from "@/framework/elements/api/display/read-only";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { nls as otp } from "@/resources/nls/otp-screen";
import type { EmailProof } from "./email-proof";
import { nls } from "./update-email.texts";

interface Props {
  vm: EmailProof;
  /** Tells the user where to find the code. */
  message: string;
}

export const OtpForm = observer(({ vm, message }: Props) => (
  <FormPage submit={nls.confirm} onSubmit={vm.confirm} onBack={vm.back}>
    <ReadOnly label={nls.emailId} value={vm.sentTo} />
    <TextField
      label={nls.enterOTP}
      help={message}
      required
      autoFocus
      inputMode="numeric"
      autoComplete="one-time-code"
      {...field(vm, "otp")}
    />
    <AnotherCode title={otp.resendCodeTitle} onClick={vm.sendOTP} said={vm.isSentAgain && otp.otpResentMsg}>
      {otp.resendcode}
    </AnotherCode>
  </FormPage>
));
