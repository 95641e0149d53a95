/*
 * Searches the submitted declarations by financial year and, if entered, by UIN. The `years` list
 * feeds both the select field and the year column, which shows a year's label instead of its code.
 * The deposits of a record appear as its details, and its action downloads that record.
 */
import { labelsFrom } from "@/framework/elements/api/display/options";
import { Table } from "@/framework/elements/api/display/table";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { searchScreen } from "@/framework/elements/api/forms/search-screen";
import { depositColumns } from "../deposits-field";
import { downloadRecords, fetchFormYear, fetchRecords } from "../form-15gh";
import { nls } from "../form-15gh.texts";

const { errors } = nls;

/** Lists the declarations for a financial year. */
export default searchScreen({
  heading: nls.viewHeader,
  // An empty UIN passes the rule below, as `\d*` also matches no digits, so the year alone is
  // enough to search.
  initialValues: () => ({ finYear: "", uin: "" }),
  search: ({ finYear, uin }) => fetchRecords(finYear, uin),
  lists: { years: fetchFormYear },
  fields: (criteria, { years }) => (
    <>
      <SelectField label={nls.financialYear} required={errors.year} options={years} {...field(criteria, "finYear")} />
      <TextField label={nls.ack.uin} rule={(uin) => !/^\d*$/.test(uin) && errors.uin} maxLength={20} {...field(criteria, "uin")} />
    </>
  ),
  label: nls.viewHeader,
  empty: nls.noRecords,
  // The type's text starts with its number in the form, which the pattern strips: "3. Type" would
  // become "Type".
  columns: ({ years }) => [
    { key: "uin", label: nls.ack.uin },
    { key: "finYear", label: nls.financialYear, options: labelsFrom(years) },
    { key: "exemptionType", label: nls.ack.type.replace(/^\d\. /, "") },
    { key: "submittedOn", label: nls.submittedOn },
  ],
  // A record without deposits gets an empty table.
  details: ({ deposits = [] }) => <Table label={nls.items.deposits} rows={deposits} columns={depositColumns} />,
  actions: (form) => [{ label: nls.download, onClick: () => downloadRecords(form) }],
});
