/*
 * Changes the status of one user, with a review that sets the current status beside the new one.
 * The user name can arrive as a parameter from the inquiry screen or be typed by hand. The entered
 * values become a trimmed request, which then feeds the review rows, the call and the
 * confirmation.
 */
import { format } from "@/base-models/formatters";
import { optionsOf } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { nls as brimdigital } from "../brimdigital.texts";
import { nls } from "../brimdigital-status.texts";
import { fetchUserStatus, oneUser, type RegistrationStatus, updateUserStatus } from "../model";
import { Notes } from "../notes";

/**
 * Built from the texts, so the codes on offer are exactly the keys of nls.statuses.
 */
const statuses = optionsOf(nls.statuses);

interface Change {
  userName: string;
  status: RegistrationStatus;
}

/** Blocks, pauses or resets one user of the bank's app for companies. */
export default flow({
  transactionName: nls.updateHeader,
  buttons: { review: brimdigital.submit },
  // No status is selected at first. The cast hides that "" isn't a real status, so the required
  // field has to keep it from being sent.
  initialValues: ({ userName = "" }: { userName?: string }) => ({ userName, status: "" as RegistrationStatus }),
  // An empty name gives "" and so no endpoint, because the address needs a user.
  endpoint: (_, { userName }) => userName && [oneUser, { userName }],
  fields: (entered) => (
    <>
      <FormSection>
        <TextField label={nls.username} required={nls.usernameMissing} maxLength={40} {...field(entered, "userName")} />
        <SelectField label={nls.status} required={nls.statusMissing} options={statuses} {...field(entered, "status")} />
      </FormSection>
      <Notes />
    </>
  ),
  request: ({ userName, status }): Change => ({ userName: userName.trim(), status }),
  /** The review also shows the current status. */
  reviewData: async ({ userName }) => ({ current: await fetchUserStatus(userName) }),
  // The current status comes from reviewData, read from the bank for the review and not taken from
  // the inquiry screen.
  rows: ({ userName, status }, { current }) => [
    { label: nls.username, value: userName },
    { label: nls.current, value: current },
    { label: nls.status, value: status, options: statuses },
  ],
  send: ({ userName, status }) => updateUserStatus(userName, status),
  // The status row becomes a sentence: BLOCK for user u1 reads "Block Completed for User u1". A
  // code without an entry in nls.statuses would have no label here.
  confirmation: (_, { userName, status }) => ({
    home: brimdigital.okay,
    confirmScreenDetails: [
      { label: nls.username, value: userName },
      { label: nls.status, value: format(nls.done, { selectedStatus: nls.statuses[status], username: userName }) },
    ],
  }),
});
