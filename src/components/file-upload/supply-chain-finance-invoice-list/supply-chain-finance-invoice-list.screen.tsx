/*
 * Describes the list of a file's invoices as one configuration for recordList: the criteria, the
 * fields that edit them and the columns. Each field is bound by name to a key of the criteria, so
 * the two must change together.
 */
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { recordList } from "../record-list";
import { RecordStatus, statuses } from "../status";
import { nls } from "./texts";

/** Lists the invoices in a file. */
export default recordList({
  label: nls.tableHeader,
  criteria: () => ({ recRefId: "", invoiceNumber: "", status: "" }),
  fields: (criteria) => (
    <>
      <TextField label={nls.referenceNumber} maxLength={20} {...field(criteria, "recRefId")} />
      <TextField label={nls.invoiceNumber} maxLength={35} {...field(criteria, "invoiceNumber")} />
      <SelectField label={nls.recordStatus} options={statuses} {...field(criteria, "status")} />
    </>
  ),
  // The reference falls back to recRefId only if referenceNumber is null or undefined; an empty
  // text would be shown as it is.
  columns: () => [
    { key: "invoiceNumber", label: nls.invoiceNumber },
    { key: "referenceNumber", label: nls.referenceNumber, value: ({ referenceNumber, recRefId }) => referenceNumber ?? recRefId },
    { key: "status", label: nls.recordStatus, value: ({ status }) => <RecordStatus status={status} /> },
  ],
});
