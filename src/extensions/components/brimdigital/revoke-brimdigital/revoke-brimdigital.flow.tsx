/*
 * Revokes one user's access after a review. The typed name passes through request once, and the
 * review row and the call both use that result, so staff confirm exactly the name that is sent.
 */
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { nls } from "../brimdigital.texts";
import { revokeUser } from "../model";

/** Revokes a user's access to the bank's app for companies. */
export default flow({
  transactionName: nls.revokeHeader,
  confirmation: { home: nls.okay },
  initialValues: () => ({ userName: "" }),
  fields: (entered) => (
    <FormSection>
      <TextField label={nls.username} required={nls.usernameMissing} maxLength={40} {...field(entered, "userName")} />
    </FormSection>
  ),
  // Spaces around the name would become part of the address.
  request: ({ userName }) => ({ userName: userName.trim() }),
  rows: ({ userName }) => [{ label: nls.revoked, value: userName }],
  send: ({ userName }) => revokeUser(userName),
});
