/*
 * Asks for the transaction password and a one-time code of length six on one form. The message
 * comes from `delivery`, the same object through which `Resend` requests another code.
 */
import { ChallengeForm } from "@/framework/elements/2fa/challenge-form";
import { CodeField } from "@/framework/elements/2fa/code-field";
import { Resend } from "@/framework/elements/2fa/resend";
import { field } from "@/framework/elements/api/fields/field";
import { PasswordField } from "@/framework/elements/api/fields/password-field";
import { ValidationGroup } from "@/framework/elements/api/fields/validation-group";
import { screen } from "@/framework/screen";
import { nls as otp } from "@/resources/nls/otp-screen";
import { nls } from "../otp-tpin-screen.texts";
import { otpTpinScreen } from "./view-model";

/**
 * The password stands outside the `ValidationGroup`, so `vm.code` tracks the code alone: the form
 * checks the password, then `completeOTP` checks the code. `Resend` is hidden while an answer is
 * being sent, so that no new code is requested in the meantime.
 */
export default screen(otpTpinScreen, (vm) => (
  <ChallengeForm
    authentication={vm.authentication}
    heading={otp.otpPageSection}
    message={vm.delivery.message}
    typed={vm.typed}
    onSubmit={vm.completeOTP}
    notes={[nls.message2, otp.note3, otp.note2]}
  >
    <PasswordField
      label={nls.verificationcodeTpin}
      required={nls.correctOTPMsgTpin}
      autoComplete="off"
      autoFocus
      {...field(vm.typed, "tpin")}
    />
    <ValidationGroup tracker={vm.code}>
      <CodeField label={nls.verificationcode} length={6} {...field(vm.typed, "otp")} />
    </ValidationGroup>
    {!vm.authentication.sending && <Resend delivery={vm.delivery} onCall={vm.delivery.call} />}
  </ChallengeForm>
));
