/*
 * Configures the dividend report for reportScreen, with a date range as its extra criteria and one
 * column for each figure of a dividend line.
 */
import { getDate } from "@/base-models/dates";
import { DateRange } from "@/framework/elements/api/fields/date-range";
import { field } from "@/framework/elements/api/fields/field";
import { nls } from "../mutual-funds-reports.texts";
import { type Dividend, reportScreen } from "../reports";

export default reportScreen({
  heading: nls.dividendReports,
  address: "dividends",
  member: "dividendReportsDTO",
  // The names must match the keys passed to `field` below, which write the chosen dates back.
  more: () => ({ fromDate: "", toDate: "" }),
  // The range can't reach beyond the current date.
  fields: (criteria) => <DateRange from={field(criteria, "fromDate")} to={field(criteria, "toDate")} max={getDate()} />,
  columns: [
    { key: "date", label: nls.date, value: (line: Dividend) => line.date },
    { key: "units", label: nls.units },
    { key: "dividendAmount", label: nls.dividendAmount },
    { key: "dividendPerUnit", label: nls.dividendPerUnit },
  ],
});
