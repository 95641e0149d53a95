/*
 * Shows a form for the username, the password and the consent to the terms, and replaces it with a
 * link to the login once `isDone` is set. The fields write directly into the view model, and
 * submitting calls its `signUp`, which sets `isDone` only after the bank has accepted the login.
 * Until then the form stays, with what was entered. The username typed so far is handed to the
 * password field as its owner, so the two fields aren't independent. Cancelling leads back to the
 * login.
 */
import { NewPassword } from "@/framework/elements/api/access/new-password";
import { ReadyToLogin } from "@/framework/elements/api/access/ready-to-login";
import { toLogin } from "@/framework/elements/api/access/visitor";
import { BankingTerms } from "@/framework/elements/api/fields/banking-terms";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { screen } from "@/framework/screen";
import { nls } from "./texts";
import { userCreation } from "./view-model";

const { buttons, logIn, messages } = nls;

/** Asks a new user for a username and a password. */
export default screen(
  userCreation,
  (vm) =>
    vm.isDone ? (
      <ReadyToLogin title={messages.finishMessage} login={logIn.login}>
        {messages.userRegistrationSuccessMessage} {messages.userRegistrationConfirmationMessage}
        <br />
        {messages.confirmationMessage1}
      </ReadyToLogin>
    ) : (
      <FormPage submit={buttons.finishButton} onSubmit={vm.signUp} onCancel={toLogin}>
        <p>{messages.logInDetails}</p>
        <TextField
          label={logIn.nameLabel}
          placeholder={messages.usernamePlaceholder}
          required
          validator="USER_ID"
          autoComplete="username"
          autoCapitalize="none"
          spellCheck={false}
          {...field(vm, "username")}
        />
        <NewPassword
          label={logIn.passwordLabel}
          repeat={logIn.reEnterPasswordLabel}
          owner={{ userName: vm.username }}
          {...field(vm, "password")}
        />
        <BankingTerms texts={messages} {...field(vm, "agreed")} />
      </FormPage>
    ),
  { heading: nls.headerName },
);
