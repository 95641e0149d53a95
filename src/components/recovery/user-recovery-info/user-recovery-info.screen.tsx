/*
 * Shows one of two views, depending on `vm.verification`: at first a form for the email address
 * and the date of birth, and later a message with a way to the login. `verify` sets the flag after
 * the bank's call has succeeded, so a failed call leaves the form in place. The fields are bound
 * to `vm.details`, which is sent as the request's body as it is, so anything added to that object
 * would be sent too.
 */
import { ReadyToLogin } from "@/framework/elements/api/access/ready-to-login";
import { openVisitorSession, toLogin } from "@/framework/elements/api/access/visitor";
import { BirthDateField } from "@/framework/elements/api/fields/birth-date-field";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { screen } from "@/framework/screen";
import { nls } from "./texts";
import { userRecoveryInfo } from "./view-model";

const { buttons, details, header, messages } = nls;

/** Has the bank send a forgotten user ID to the customer. */
export default screen(
  userRecoveryInfo,
  (vm) =>
    vm.verification ? (
      <ReadyToLogin title={header.success} login={messages.clickHere}>
        {messages.usernameEmail}
      </ReadyToLogin>
    ) : (
      <FormPage submit={buttons.continueButton} prepare={openVisitorSession} onSubmit={vm.verify} onCancel={toLogin}>
        <p>{messages.enterDetails}</p>
        <TextField
          label={details.nameLabel}
          placeholder={messages.usernamePlaceholder}
          required
          validator="EMAIL"
          autoComplete="email"
          {...field(vm.details, "emailId")}
        />
        <BirthDateField label={details.dobLabel} required {...field(vm.details, "dateOfBirth")} />
      </FormPage>
    ),
  { heading: header.forgotUserName },
);
