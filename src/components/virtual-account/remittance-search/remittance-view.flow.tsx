/*
 * Shows one stored remitter ID or range, and lets the user change or delete it. `read` loads the
 * record by its `id`, the form edits it in place, and `request` cuts it down to what
 * `changeRemitterId` accepts. The review combines the edited values with the record in `held`,
 * because the request lacks the list and the customer. A closed entry can be viewed, but has
 * neither a heading for editing nor a delete action.
 */
import { optionsOf } from "@/framework/elements/api/display/options";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { maintenance } from "@/framework/elements/api/forms/maintenance";
import { canOpen } from "@/framework/elements/api/links/offered";
import { remitterRangeText } from "@/records/remitter-range-text";
import type { StoredRemitterId } from "@/records/virtual-accounts";
import { nls as reviewed } from "@/resources/nls/looked-through";
import { nls as search } from "../remittance-search.texts";
import { type ChangedRemitterId, changeRemitterId, deleteRemitterId, fetchRemitterId, oneIdentifier } from "../remitters";
import { nls } from "../virtual-entity-remittance.texts";

/**
 * Includes `close`, unlike the choices in the form, so that the rows can also name the status of a
 * closed entry.
 */
const statuses = optionsOf(search, ["active", "close", "inactive"]);

/** A remitter ID or a range of them, which can be viewed, changed and deleted. */
export default maintenance({
  buttons: { confirm: reviewed.confirm },
  headings: ({ status }: StoredRemitterId) => ({
    EDIT: status === "close" ? undefined : nls.modification,
    VIEW: nls.pageHeader,
  }),
  // Returns a function instead of calling the service at once, so that the framework decides when
  // to read.
  read:
    ({ id }: { id: string }) =>
    () =>
      fetchRemitterId(id),
  // There is no creation here: new remitter IDs go through `virtual-identifiers-create`.
  isNew: () => false,
  // Picks only the fields that may change, plus the `id` for the URL. A field added to the form
  // must be added here and to `ChangedRemitterId` as well, or it won't be sent.
  request: ({ id, validFrom, validTo, reconciliationInformation, additionalInformation, status }): ChangedRemitterId => ({
    id,
    validFrom,
    validTo,
    reconciliationInformation,
    additionalInformation,
    status,
  }),
  // Uses the entry if there is one and reads the record by its `id` otherwise, so `held` is always
  // a full record when `rows` runs.
  reviewData: async ({ id }, entry) => ({ held: entry ?? (await fetchRemitterId(id)) }),
  endpoint: ({ id }) => [oneIdentifier, { id }],
  // The end date may equal the start date, as the rule returns its message only if `validFrom` is
  // greater. Closing isn't offered as a status.
  fields: (entry) => (
    <FormSection heading={remitterRangeText(entry)}>
      <DateField label={nls.validFrom} required {...field(entry, "validFrom")} />
      <DateField
        label={nls.validTo}
        required
        rule={(to) => entry.validFrom > to && nls.dateValidityErrorMessage}
        {...field(entry, "validTo")}
      />
      <TextField label={nls.reconcilationInformation} maxLength={80} {...field(entry, "reconciliationInformation")} />
      <TextField label={nls.additionalInfo} maxLength={80} {...field(entry, "additionalInformation")} />
      <RadioField label={search.status} options={optionsOf(search, ["active", "inactive"])} {...field(entry, "status")} />
    </FormSection>
  ),
  // Fixed details come from `held`, as the request has no range, list or customer. What the user
  // can change comes from `entry`, so the rows show the new values.
  rows: (entry, { held }) => [
    { label: nls.remitterId, value: remitterRangeText(held) },
    { label: nls.remittanceListId, value: held.remitterListId },
    { label: nls.remitterListName, value: held.remitterListName },
    { label: nls.custId, value: held.realCustomerNo },
    { label: search.status, value: entry.status, options: statuses },
    { label: nls.validFrom, value: entry.validFrom },
    { label: nls.validTo, value: entry.validTo },
    { label: nls.reconcilationInformation, value: entry.reconciliationInformation },
    { label: nls.additionalInfo, value: entry.additionalInformation },
  ],
  // Yields false instead of an action if the entry is closed or the user can't open the screen
  // that creates remitter IDs. That screen thus stands in for the right to delete.
  actions: ({ id, status }) => [
    status !== "close" &&
      canOpen("virtual-identifiers-create") && {
        label: nls.delete,
        final: true,
        question: nls.askForDelete,
        transactionName: nls.deletion,
        onClick: () => deleteRemitterId(id),
      },
  ],
  send: changeRemitterId,
});
