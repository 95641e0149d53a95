import { getDate } from "@/framework/base-models/dates";
import { DateField } from "@/framework/elements/api/date-field";
import { field } from "@/framework/elements/api/field";
import { FormPage } from "@/framework/elements/api/form-page";
import { ReadyToLogin } from "@/framework/elements/api/ready-to-login";
import { TextField } from "@/framework/elements/api/text-field";
import { openVisitorSession, toLogin } from "@/framework/elements/api/visitor";
import { screen } from "@/framework/screen";
import { nls } from "@/resources/nls/forgot-user";
import { userRecoveryInfo } from "./view-model";

const { buttons, details, header, messages } = nls;

/** Has the bank send a forgotten user ID to the customer. */
export default screen(userRecoveryInfo, (vm) =>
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
      <DateField label={details.dobLabel} required max={getDate()} {...field(vm.details, "dateOfBirth")} />
    </FormPage>
  ),
);
