/*
 * Lists the records of an uploaded file, with columns and a search field that depend on its
 * `transactionType`. Everything specific to a kind of file sits in `kinds`, from which the
 * heading, the search form and the table each look up their part. The reference number and the
 * status are common to all kinds and are added around the specific columns.
 */
import { recordList } from "@/components/file-upload/record-list";
import { RecordStatus, statuses } from "@/components/file-upload/status";
import type { TableProps } from "@/framework/elements/api/display/table";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import type { FileRecord } from "@/records/files";
import { nls } from "./texts";

const { VirtualAccountRecord: account, VirtualAccountStructureRecord: structure, VirtualIdentifierRecord: identifier } = nls;

/**
 * Leaves out the empty values that a table accepts among its columns, so that `key` and `label`
 * can be read from an entry without a check.
 */
type Columns = Exclude<TableProps<FileRecord>["columns"][number], false | null | undefined>[];

/** The columns for the records of each kind of file. Records are searched by the first column, or by `searched` if that is set. */
const kinds: Record<string, { label: string; columns: Columns; searched?: Columns[number] }> = {
  VAC: {
    label: nls.heading.VirtualAccountRecord,
    searched: { key: "virtualAccountNo", label: account.VirtualAccountNumber },
    columns: [
      { key: "virtualEntityId", label: account.VirtualEntityID },
      { key: "virtualAccountNo", label: account.VirtualAccountNumber },
      { key: "virtualAccountName", label: account.VirtualAccountName },
      { key: "realAccountNo", label: account.RealAccountNumber },
      { key: "currency", label: account.Currency },
    ],
  },
  VAS: {
    label: nls.heading.VirtualAccountStructureRecord,
    columns: [
      { key: "structureCode", label: structure.StructureCode },
      { key: "structureName", label: structure.StructureName },
      { key: "realAccountNo", label: account.RealAccountNumber },
    ],
  },
  VID: {
    label: nls.heading.VirtualIdentifierRecord,
    columns: [
      { key: "remitterListId", label: identifier.RemitterListID },
      { key: "remitterListName", label: identifier.RemitterListName },
    ],
  },
};

/** Lists the records of a file with virtual accounts, structures or remitter IDs. */
export default recordList({
  // Fails for a `transactionType` that isn't in `kinds`, so a new kind of file needs an entry
  // there first.
  label: ({ transactionType }) => kinds[transactionType]!.label,
  // Covers all kinds at once: each column that can be searched needs its key here, although a form
  // shows only one of them.
  criteria: () => ({ recRefId: "", virtualAccountNo: "", structureCode: "", remitterListId: "", status: "" }),
  fields: (criteria, { transactionType }) => {
    // The default applies only where `searched` is missing. `VAC` is thus searched by
    // `virtualAccountNo` although its first column is `virtualEntityId`, while `VAS` falls back to
    // `structureCode` and `VID` to `remitterListId`.
    const { columns, searched = columns[0]! } = kinds[transactionType]!;
    // The key is a plain string to the compiler, so the cast below names one valid criterion for
    // all. At run time the field is still bound to the actual key, such as `structureCode`.
    const { key, label } = searched;
    return (
      <>
        <TextField label={account.RecordReferenceNumber} maxLength={20} {...field(criteria, "recRefId")} />
        <TextField label={label} maxLength={35} {...field(criteria, key as "virtualAccountNo")} />
        <SelectField label={account.Status} options={statuses} {...field(criteria, "status")} />
      </>
    );
  },
  // For `VID`, this gives four columns: the reference number, the list's ID and name, and the
  // status.
  columns: ({ transactionType }) => [
    { key: "recRefId", label: account.RecordReferenceNumber },
    ...kinds[transactionType]!.columns,
    { key: "status", label: account.Status, value: ({ status }) => <RecordStatus status={status} /> },
  ],
});
