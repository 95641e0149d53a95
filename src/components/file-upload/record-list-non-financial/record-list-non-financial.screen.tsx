/*
 * Supplies recordList with the search fields and columns for files of payees. Unlike the list for
 * payments, it doesn't look at the file, as its label, fields and columns are the same for
 * whichever file is shown.
 */
import { optionsOf } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { recordList } from "../record-list";
import { nls } from "../record-list.texts";
import { RecordStatus, statuses } from "../status";

/** Lists the beneficiaries in a file. */
export default recordList({
  label: nls.nonFinancialList,
  // The names double as query parameters in fetchRecords, so renaming one changes the request.
  criteria: () => ({ beneficiaryType: "", accountType: "", accountName: "", beneficiaryName: "", recRefId: "", status: "" }),
  // A payee can also be found by the record's reference, which isn't among the columns.
  fields: (criteria) => (
    <>
      <SelectField label={nls.payeeType} options={optionsOf(nls.payeeTypes)} {...field(criteria, "beneficiaryType")} />
      <SelectField label={nls.accountType} options={optionsOf(nls.accountTypes)} {...field(criteria, "accountType")} />
      <TextField label={nls.accountName} maxLength={40} {...field(criteria, "accountName")} />
      <TextField label={nls.beneName} maxLength={40} {...field(criteria, "beneficiaryName")} />
      <TextField label={nls.recRef} maxLength={20} {...field(criteria, "recRefId")} />
      <SelectField label={nls.rStatus} options={statuses} {...field(criteria, "status")} />
    </>
  ),
  // The payee and account types appear here as the record holds them.
  columns: () => [
    { key: "beneficiaryName", label: nls.beneName },
    { key: "beneficiaryType", label: nls.payeeType },
    { key: "accountType", label: nls.accountType },
    { key: "accountName", label: nls.accountName },
    { key: "status", label: nls.rStatus, value: ({ status }) => <RecordStatus status={status} /> },
  ],
});
