/*
 * Lets the user search the company's forex deals and shows them in a table, with more details for
 * each. The number entered is passed on to the bank, and the answer is put in order before it's
 * shown. The pair, the available amount and the text for type and validity are worked out from
 * each deal when it's displayed.
 */
import { format } from "@/base-models/formatters";
import { sumOf } from "@/base-models/money";
import { optionsOf } from "@/framework/elements/api/display/options";
import { Rows } from "@/framework/elements/api/display/rows";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { searchScreen } from "@/framework/elements/api/forms/search-screen";
import { type ForexDeal, pairOf } from "@/records/forex-deals";
import { fetchDeals } from "../deals";
import { nls } from "../forex-deals.texts";

/** Returns the amount that can still be exchanged at the deal's rate. It's 0 once the deal has ended. */
const availableOf = ({ bookedAmount, utilizedAmount, status }: ForexDeal) => {
  const { amount, currency } = bookedAmount;
  // Only deals with status "A" or "H" have something left: 50,000 booked and 12,500 used give
  // 37,500. Any other status gives 0, whatever was used, still with the deal's currency so that it
  // can be formatted.
  return { amount: ["A", "H"].includes(status) ? sumOf([amount, -utilizedAmount.amount], currency) : 0, currency };
};

/**
 * A forward deal of 30 days reads "Forward : 30 Days".
 */
const typeAndValidity = ({ dealPatternType, validity }: Pick<ForexDeal, "dealPatternType" | "validity">): string =>
  format(nls.dealTyAndValcomposition, { dealpatterntype: nls.dealPatternType[dealPatternType], validity });

/** Reads the deals, the newest first. The bank returns those of the same day in the order of their booking. */
const fetchNewest = async (dealNumber: string) =>
  (await fetchDeals(dealNumber)).toReversed().toSorted((one, other) => other.bookingDate.localeCompare(one.bookingDate));

/** The company's forex deals. */
export default searchScreen({
  heading: nls.deals,
  // A search without a number is allowed and lists the deals.
  initialValues: () => ({ dealNumber: "" }),
  // The list is reversed before it's sorted by date. As the sort is stable, deals of the same day
  // stay reversed: those booked first, second and third appear as third, second, first.
  search: ({ dealNumber }) => fetchNewest(dealNumber),
  fields: (criteria) => <TextField label={nls.dealNumber} placeholder={nls.typeDealNum} {...field(criteria, "dealNumber")} />,
  label: nls.dealsListTable,
  columns: [
    { key: "dealNumber", label: nls.dealNumber },
    { key: "pair", label: nls.currCombo, value: pairOf },
    { key: "rateType", label: nls.rateTypeLabel, options: optionsOf(nls.rateType) },
    { key: "exchangeRate", label: nls.exchgRate },
    { key: "available", label: nls.availableAmount, value: availableOf },
    { key: "status", label: nls.status, options: optionsOf(nls.statusCodes) },
  ],
  details: (deal) => (
    <Rows
      rows={[
        { label: nls.dealTyAndVal, value: typeAndValidity(deal) },
        { label: nls.bookingDate, value: deal.bookingDate },
        { label: nls.expiryDate, value: deal.expiryDate },
        { label: nls.bookedAmount, value: deal.bookedAmount },
        { label: nls.utilizedAmount, value: deal.utilizedAmount },
        { label: nls.settlementAccount, value: deal.settlementAccount },
      ]}
    />
  ),
  creates: "forex-deal-create",
});
