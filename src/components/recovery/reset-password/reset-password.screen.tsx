/*
 * Renders the password reset as one page with three states, chosen by the view model's `step`. A
 * confirmed code leads to the form for the new password, and a successful submit leads to the
 * message with the login button. The page itself keeps no state.
 */
import { CodeCheck } from "@/framework/elements/api/access/code-check";
import { NewPassword } from "@/framework/elements/api/access/new-password";
import { ReadyToLogin } from "@/framework/elements/api/access/ready-to-login";
import { toLogin } from "@/framework/elements/api/access/visitor";
import { field } from "@/framework/elements/api/fields/field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { screen } from "@/framework/screen";
import { nls } from "../forgot-password.texts";
import { resetPassword } from "./view-model";

const { buttons, details, messages } = nls;

/** Asks for the code that proves the user's identity, then for a new password. */
export default screen(
  resetPassword,
  (vm) => {
    // `vm.confirmed` and `vm.submit` are handed over without their object although they use
    // `this`, so they rely on `viewModel` to keep them bound.
    if (vm.step === "code") return <CodeCheck registrationId={vm.registrationId} onConfirmed={vm.confirmed} />;
    // Any step other than "code" and "password" ends in the success message, so a new step needs a
    // branch of its own before that.
    return vm.step === "password" ? (
      <FormPage onSubmit={vm.submit} onCancel={toLogin}>
        <p>{messages.enterPassword}</p>
        <NewPassword
          label={details.newPasswordLabel}
          repeat={details.reEnterPasswordLabel}
          mismatch={messages.passwordMatch}
          {...field(vm, "newPassword")}
        />
      </FormPage>
    ) : (
      <ReadyToLogin title={messages.successMessage} login={buttons.logInButton}>
        {messages.passwordChangeSuccess}
        <br />
        {messages.confirmationMessage}
        <br />
        {messages.login}
      </ReadyToLogin>
    );
  },
  { heading: details.resetPassword },
);
