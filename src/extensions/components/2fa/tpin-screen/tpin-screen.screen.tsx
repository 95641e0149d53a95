/*
 * Asks for the secret that fits the device: a passcode of length seven in the phone app, a
 * password elsewhere. `shellDevice` picks the message, the field and the link for resetting or
 * changing the secret, and these must agree with each other. Submitting goes through the view
 * model's `completeOTP`, while the resend button passes the challenge's number straight to
 * `resendOTP`.
 */
import { shellDevice } from "@/base-models/device";
import { ChallengeForm } from "@/framework/elements/2fa/challenge-form";
import { CodeField } from "@/framework/elements/2fa/code-field";
import { resendOTP } from "@/framework/elements/2fa/model";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { field } from "@/framework/elements/api/fields/field";
import { PasswordField } from "@/framework/elements/api/fields/password-field";
import { ScreenLink } from "@/framework/elements/api/links/screen-button";
import { screen } from "@/framework/screen";
import { nls } from "./texts";
import { tpinScreen } from "./view-model";

export default screen(tpinScreen, (vm) => {
  // Both fields share these properties, so whichever is shown takes the focus and writes to
  // `typed.tpin`, where `completeOTP` reads it.
  const tpin = { autoFocus: true, ...field(vm.typed, "tpin") };
  return (
    <ChallengeForm
      authentication={vm.authentication}
      heading={nls.otpPageSection}
      message={shellDevice ? nls.messageTpass : nls.message}
      typed={vm.typed}
      invalid={nls.invalidOTP}
      onSubmit={vm.completeOTP}
      notes={[nls.note2]}
    >
      {shellDevice ? (
        <CodeField label={nls.verificationcodeTpass} length={7} secret incomplete={nls.correctOTPMsg} {...tpin} />
      ) : (
        <PasswordField label={nls.verificationcode} required={nls.correctOTPMsg} autoComplete="off" {...tpin} />
      )}
      <div>
        {nls.resendcode_msg}
        <CallButton
          variant="subtle"
          size="compact-md"
          title={nls.resendCodeTitle}
          onClick={() => resendOTP(vm.authentication.challenge.referenceNo)}
        >
          {nls.resendcode}
        </CallButton>
      </div>
      <div>
        <ScreenLink to={shellDevice ? "reset-mb-tpin" : "change-tpin"}>{shellDevice ? nls.passcodeLink : nls.tpinChangeLink}</ScreenLink>
      </div>
    </ChallengeForm>
  );
});
