/*
 * Shows the form for a one-time code, in the page or in a dialog. The view model holds the typed
 * code and the count of resends, sends both requests and supplies the words.
 */
import { AnotherCode } from "@/framework/elements/api/access/another-code";
import { Modal } from "@/framework/elements/api/display/modal";
import { field } from "@/framework/elements/api/fields/field";
import { PasswordField } from "@/framework/elements/api/fields/password-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { screen } from "@/framework/screen";
import { nls } from "@/resources/nls/otp-screen";
import { otpVerification } from "./view-model";

/** Verifies a visitor who isn't signed in by a code that the bank has sent. */
export default screen(otpVerification, (vm) => {
  // At 0 resends nothing is said, at 1 that the code was sent again, and from 2 on that the limit
  // is reached. The link must still react after the first resend, as the second click brings up
  // that last message.
  const form = (
    <FormPage onSubmit={vm.submitOTP} onCancel={vm.cancel}>
      {vm.words.message.split("\n").map((line) => (
        <p key={line}>{line}</p>
      ))}
      <PasswordField
        label={vm.words.code}
        required={vm.words.wrong}
        rule={(code) => /\D/.test(code) && nls.numberMsg}
        autoComplete="one-time-code"
        inputMode="numeric"
        autoFocus
        {...field(vm, "verificationCode")}
      />
      <AnotherCode
        missing={vm.words.missing}
        data-disabled={vm.resendCode > 0 || undefined}
        onClick={vm.resendOTP}
        said={vm.resendCode > 0 && (vm.resendCode === 1 ? nls.otpResentMsg : nls.maxResendReached)}
      >
        {vm.words.again}
      </AnotherCode>
    </FormPage>
  );
  return vm.templateDefault ? (
    form
  ) : (
    <Modal title={nls.verification} onClose={vm.cancel}>
      {form}
    </Modal>
  );
});
