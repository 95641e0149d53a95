/*
 * Configures the capital gains report for reportScreen: where to fetch it, which member of the
 * answer to use, two extra search criteria and the columns. The criteria created by `more` are the
 * ones that `fields` edits. Units have separate columns for short and long term, whereas
 * redemption and purchase values put both into one column, short term first.
 */
import { getDate } from "@/base-models/dates";
import { financialYears } from "@/components/interest-certificates/financial-years";
import { optionsOf } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { nls } from "../mutual-funds-reports.texts";
import { type CapitalGain, reportScreen } from "../reports";

/**
 * Turns the first year of a financial year into a range, e.g. 2023 into 2023-2024. Number makes
 * the + an addition; with the year as text, it would give 20231. The last step reverses the order
 * in which financialYears lists the five years.
 */
const yearsToChoose = () =>
  financialYears(getDate("ISO_DATE"), 5)
    .map(({ value, label }) => ({ value: `${value}-${Number(value) + 1}`, label }))
    .toReversed();

export default reportScreen({
  heading: nls.capitalGainReports,
  address: "capitalGains",
  member: "capitalGainReportsDTO",
  // The cast widens the type, so that the criterion can start blank and later hold one of the keys
  // of gainTypes.
  more: () => ({ financialYear: "", capitalGainLossType: "" as keyof typeof nls.gainTypes | "" }),
  fields: (criteria) => (
    <>
      <SelectField label={nls.financialYear} placeholder={nls.select} options={yearsToChoose()} {...field(criteria, "financialYear")} />
      <SelectField
        label={nls.gainType}
        placeholder={nls.select}
        options={optionsOf(nls.gainTypes)}
        {...field(criteria, "capitalGainLossType")}
      />
    </>
  ),
  before: [
    { key: "financialYear", label: nls.financialYear, value: (line: CapitalGain) => line.financialYear },
    { key: "redeemDate", label: nls.redeemDate },
  ],
  columns: [
    { key: "totalUnitsST", label: nls.unitsShort },
    { key: "totalUnitsLT", label: nls.unitsLong },
    { key: "redemtionValue", label: nls.redemptionValue, value: (line) => [line.redemtionValueST, line.redemtionValueLT] },
    { key: "purchaseValue", label: nls.purchaseValue, value: (line) => [line.purchaseValueST, line.purchaseValueLT] },
    { key: "purchaseDate", label: nls.purchaseDate },
    { key: "shortTermGainLoss", label: nls.gainShort },
    { key: "longTermGainLoss", label: nls.gainLong },
  ],
});
