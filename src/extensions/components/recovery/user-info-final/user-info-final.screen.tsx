/*
 * Asks for a new password and agreement to the terms, then replaces the form with the way to the
 * login page. `field` ties both inputs to the view model, where `signUp` encrypts and sends the
 * password and sets `showFinalMessage`. Most texts are those of registration, but the success
 * message is that of the password reset, whose `nls` is renamed here to keep the two apart.
 */
import { nls } from "@/extensions/resources/nls/registration-user-create";
import { NewPassword } from "@/framework/elements/api/access/new-password";
import { ReadyToLogin } from "@/framework/elements/api/access/ready-to-login";
import { toLogin } from "@/framework/elements/api/access/visitor";
import { BankingTerms } from "@/framework/elements/api/fields/banking-terms";
import { field } from "@/framework/elements/api/fields/field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { screen } from "@/framework/screen";
import { nls as reset } from "../forgot-password.texts";
import { userInfoFinal } from "./view-model";

const { logIn, messages } = nls;

/** Sets the new password of a customer who has identified themselves by an account. */
export default screen(userInfoFinal, (vm) =>
  vm.showFinalMessage ? (
    <ReadyToLogin title={messages.finishMessage} login={logIn.login}>
      {reset.messages.passwordresetSuccess}
    </ReadyToLogin>
  ) : (
    <FormPage onSubmit={vm.signUp} onCancel={toLogin}>
      <NewPassword
        label={logIn.passwordLabel}
        repeat={logIn.reEnterPasswordLabel}
        mismatch={logIn.passwordMatch}
        {...field(vm, "newPassword")}
      />
      <BankingTerms texts={messages} {...field(vm, "agreed")} />
    </FormPage>
  ),
);
