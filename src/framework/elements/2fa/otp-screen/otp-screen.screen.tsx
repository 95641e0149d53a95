/*
 * Shows a form for a six-character one-time code, with buttons for requesting another. What the
 * user types goes into `vm.typed`, and submitting the form runs `completeOTP`, which reads it from
 * there.
 */
import { field } from "@/framework/elements/api/fields/field";
import { screen } from "@/framework/screen";
import { nls } from "@/resources/nls/otp-screen";
import { ChallengeForm } from "../challenge-form";
import { CodeField } from "../code-field";
import { Resend } from "../resend";
import { otpScreen } from "./view-model";

export default screen(otpScreen, (vm) => {
  // At sign-in, the heading changes and a fixed text replaces the message from `delivery`.
  const signingIn = vm.authentication.currentContext.url === "me";
  return (
    <ChallengeForm
      authentication={vm.authentication}
      heading={signingIn ? nls.loginOTPHeader : nls.otpPageSection}
      message={signingIn ? nls.otherPattern : vm.delivery.message}
      typed={vm.typed}
      invalid={nls.invalidOTpMsg}
      onSubmit={vm.completeOTP}
      notes={[nls.noteAnother, nls.note3, nls.note2]}
    >
      <CodeField label={nls.verificationcode} length={6} autoFocus {...field(vm.typed, "otp")} />
      <Resend delivery={vm.delivery} onCall={vm.delivery.call} />
    </ChallengeForm>
  );
});
