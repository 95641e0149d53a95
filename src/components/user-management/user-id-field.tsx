/*
 * Renders the entry for a new user's ID with a button that checks whether the ID is taken. The
 * last ID found to be available is kept in form.free, and the badge replaces the button while the
 * entry equals it. A taken ID is cleared from the form and reported in a message.
 */
import { observer } from "mobx-react-lite";
import { readForEntry } from "@/base-models/calls/read-for-entry";
import { showMessages } from "@/base-models/messages";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { StatusBadge } from "@/framework/elements/api/display/status-badge";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { nls as common } from "@/resources/nls/user-management-common";
import { checkIfUserExists } from "./model";
import type { UserForm } from "./user-form";
import { nls } from "./user-management.texts";

/** The field for the ID of a new user, with a button that checks whether it's available. */
export const UserIdField = observer(({ form }: { form: UserForm & { free?: string } }) => {
  // Used for the check alone; form.username and form.free hold the ID without it.
  const prefix = form.userType === "administrator" ? (form.staffPrefix ?? "") : "";
  // Comparing the two IDs makes a result lapse by itself: after "anna" was found free, typing
  // "anna1" brings the button back.
  const isFree = !!form.username && form.free === form.username;
  // Does nothing while the entry is empty.
  const check = () =>
    form.username &&
    readForEntry(
      () => form.username,
      (username) => checkIfUserExists(`${prefix}${username}`),
      (exists, username) => {
        if (!exists) {
          // Stores the ID that was checked, as handed to this callback, so the result stays tied
          // to that ID.
          form.free = username;
          return;
        }
        form.username = "";
        showMessages(null, [common.userExists]);
      },
    );
  return (
    <div>
      <TextField
        label={nls.fieldname.username}
        required
        maxLength={40}
        validator="USER_ID"
        invalid={common.userNameValidation}
        {...field(form, "username")}
      />
      {isFree ? (
        <StatusBadge kind="good">{common.available}</StatusBadge>
      ) : (
        <CallButton variant="subtle" size="compact-md" onClick={check}>
          {common.checkAvailability}
        </CallButton>
      )}
    </div>
  );
});
