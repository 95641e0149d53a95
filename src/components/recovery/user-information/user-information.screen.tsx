/*
 * Asks for the user ID and the date of birth and hands them to `verify` of the view model, which
 * sends them to the bank and opens the next page. The form gets `openVisitorSession` as its
 * preparation and `toLogin` for cancelling. Both fields are bound to the view model itself, so
 * `verify` finds the current entries there. Customers who don't know their user ID can go on to
 * `user-recovery-info` instead.
 */
import { Anchor } from "@mantine/core";
import { openVisitorSession, toLogin } from "@/framework/elements/api/access/visitor";
import { BirthDateField } from "@/framework/elements/api/fields/birth-date-field";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { screen } from "@/framework/screen";
import { nls } from "../forgot-password.texts";
import { userInformation } from "./view-model";

const { buttons, details, messages } = nls;

/** The first step to a new password for users who have forgotten theirs. */
export default screen(
  userInformation,
  (vm, dashboard) => (
    <FormPage submit={buttons.continueButton} prepare={openVisitorSession} onSubmit={vm.verify} onCancel={toLogin}>
      <p>{messages.enterDetails}</p>
      <TextField
        label={details.nameLabel}
        required
        autoComplete="username"
        autoCapitalize="none"
        spellCheck={false}
        {...field(vm, "userId")}
      />
      <Anchor component="button" type="button" onClick={() => dashboard.loadNamed("user-recovery-info")}>
        {details.forgotUserName}
      </Anchor>
      <BirthDateField label={details.dobLabel} required {...field(vm, "dateOfBirth")} />
    </FormPage>
  ),
  { heading: nls.headerName },
);
