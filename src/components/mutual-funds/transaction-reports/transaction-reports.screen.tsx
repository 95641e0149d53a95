/*
 * Configures the shared report screen for fund transactions, which can be narrowed by type and by
 * a range of dates that ends today at the latest. The criteria start empty, the fields edit them,
 * and the columns describe the lines that come back.
 */
import { getDate } from "@/base-models/dates";
import { optionsOf } from "@/framework/elements/api/display/options";
import { DateRange } from "@/framework/elements/api/fields/date-range";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { nls } from "../mutual-funds-reports.texts";
import { type FundTransaction, reportScreen } from "../reports";

/**
 * Shared by the filter and the column, so a type has the same label in both.
 */
const types = optionsOf(nls.transactionTypes);

export default reportScreen({
  heading: nls.transactionReports,
  address: "transactions",
  member: "transactionReportsDTO",
  // A function, so that a call returns a new record for the fields to edit.
  more: () => ({ transactionType: "", fromDate: "", toDate: "" }),
  fields: (criteria) => (
    <>
      <SelectField label={nls.transactionType} placeholder={nls.select} options={types} {...field(criteria, "transactionType")} />
      <DateRange from={field(criteria, "fromDate")} to={field(criteria, "toDate")} max={getDate()} />
    </>
  ),
  columns: [
    { key: "date", label: nls.date, value: (line: FundTransaction) => line.date },
    { key: "transactionType", label: nls.transactionType, options: types },
    { key: "units", label: nls.units },
    { key: "transactionAmount", label: nls.transactionAmount },
  ],
});
