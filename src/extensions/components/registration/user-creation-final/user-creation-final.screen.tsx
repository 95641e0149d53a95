/*
 * Shows the last step of a registration, where the user chooses passwords. The view model's
 * `username` decides what is visible: while it is empty there is the form, and once `signUp` has
 * set it, the message with the new user ID takes its place. Users identified by a card can also
 * ask for a transaction password, which adds a second pair of fields whose value must differ from
 * the login password. Changing that choice empties the transaction password, so a hidden entry
 * isn't sent.
 */
import { format } from "@/base-models/formatters";
import { nls as registration } from "@/extensions/resources/nls/registration";
import { nls } from "@/extensions/resources/nls/registration-user-create";
import { NewPassword } from "@/framework/elements/api/access/new-password";
import { ReadyToLogin } from "@/framework/elements/api/access/ready-to-login";
import { toLogin } from "@/framework/elements/api/access/visitor";
import { BankingTerms } from "@/framework/elements/api/fields/banking-terms";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { screen } from "@/framework/screen";
import { nls as passwords } from "@/resources/nls/change-password";
import { userCreationFinal } from "./view-model";

const { logIn, messages } = nls;

/**
 * The values are those of `tpinChange`: true shows the second pair of password fields, and false
 * leaves only the login password. Without a card the choice isn't offered, and the initial false
 * stays.
 */
const choices = [
  { value: false, label: logIn.loginPassword },
  { value: true, label: logIn.bothPassword },
];

/** Sets the passwords of a new user. */
export default screen(userCreationFinal, (vm) =>
  vm.username ? (
    <ReadyToLogin title={messages.finishMessage} login={logIn.login}>
      {format(messages.userRegistrationSuccessMessage, { userId: vm.username })}{" "}
      {!vm.hasCard && messages.userRegistrationSuccessMessageWithoutCard1} {messages.userRegistrationConfirmationMessage}
    </ReadyToLogin>
  ) : (
    <FormPage onSubmit={vm.signUp} onCancel={toLogin}>
      {vm.hasCard && (
        <RadioField label={registration.messages.accessType} options={choices} {...field(vm, "tpinChange", vm.tpinChangeHandler)} />
      )}
      <NewPassword
        label={logIn.passwordLabel}
        repeat={logIn.reEnterPasswordLabel}
        mismatch={logIn.passwordMatch}
        further={vm.tpinChange ? passwords.changePassword.messages.tpinCheck : undefined}
        {...field(vm, "newPassword")}
      />
      {vm.tpinChange && (
        <NewPassword
          label={logIn.transactionPasswordLabel}
          repeat={logIn.reEnterTxnPasswordLabel}
          mismatch={logIn.passwordMatch}
          rule={(tpin) => tpin === vm.newPassword && logIn.passwordsAlike}
          {...field(vm, "newTPin")}
        />
      )}
      <BankingTerms texts={messages} {...field(vm, "agreed")} />
    </FormPage>
  ),
);
