/*
 * Lets customers find their mutual fund orders and start to change or delete one. The criteria go
 * to `searchOrders`, whose lines fill the table. Both actions first read the full instruction, as
 * a line lacks the details that the next screens need, and then open another screen; nothing is
 * changed or deleted here.
 */
import { readThen } from "@/base-models/calls/read-then";
import { getDate } from "@/base-models/dates";
import type { DashboardContext } from "@/framework/dashboard-context";
import { labelsFrom, optionsOf } from "@/framework/elements/api/display/options";
import { DateRange } from "@/framework/elements/api/fields/date-range";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { searchScreen } from "@/framework/elements/api/forms/search-screen";
import { fetchFundHouseOptions } from "@/records/mutual-funds";
import { HeldSchemeFields } from "../held-scheme-fields";
import { nls } from "../mutual-funds-reports.texts";
import { fetchInstruction, type OrderLine, searchOrders } from "./model";

/** Opens the screen on which the order was placed, to change it. */
const editOrder = (line: OrderLine, dashboard: DashboardContext): Promise<void> =>
  readThen(
    () => fetchInstruction(line),
    ({ accountHoldingPurchaseDTO: purchase, accountHoldingRedeemDTO: redemption, switchResponseDTO }) => {
      // Tells the order screen which instruction it is changing. The three screens receive it in
      // the same form, together with the order itself.
      const placed = { instructionId: line.instructionRefId, referenceNumber: line.referenceNumber };
      if (purchase) return dashboard.loadComponent("purchase-mutual-fund-train", { change: { ...placed, order: purchase } });
      if (redemption) return dashboard.loadComponent("redeem-funds-global", { change: { ...placed, order: redemption } });
      // If the instruction has none of the three kinds, no screen is opened.
      return switchResponseDTO && dashboard.loadComponent("switch-funds-global", { change: { ...placed, order: switchResponseDTO } });
    },
  );

/**
 * Agreeing to the question in the table only leads to the review. The order is deleted once the
 * customer confirms it there.
 */
const confirmDeleteOrder = (line: OrderLine, dashboard: DashboardContext): Promise<void> =>
  readThen(
    () => fetchInstruction(line),
    (instruction) => dashboard.loadComponent("order-status-review", { line, instruction }),
  );

/** The orders of an investment account. Those that the fund house hasn't received yet can be changed and deleted. */
export default searchScreen({
  heading: nls.orderStatusHeader,
  // With an empty `investmentAccount`, `searchOrders` searches each account of the customer and
  // joins the results. The first search, which runs at once, therefore covers all of them.
  initialValues: () => ({
    investmentAccount: "",
    fundHouseCode: "",
    schemeCode: "",
    orderType: "" as keyof typeof nls.orderTypes | "",
    referenceNumber: "",
    fromDate: "",
    toDate: "",
  }),
  search: searchOrders,
  atOnce: () => true, // customers often look for the order that they have just placed
  lists: { houses: fetchFundHouseOptions },
  // Orders can't have been placed in the future, so the date range ends today at the latest.
  fields: (criteria) => (
    <>
      <HeldSchemeFields criteria={criteria} historic ofAll />
      <SelectField label={nls.orderType} placeholder={nls.select} options={optionsOf(nls.orderTypes)} {...field(criteria, "orderType")} />
      <TextField label={nls.referenceNumber} {...field(criteria, "referenceNumber")} />
      <DateRange from={field(criteria, "fromDate")} to={field(criteria, "toDate")} max={getDate()} />
    </>
  ),
  label: nls.searchResults,
  showLabel: true,
  order: { key: "date", descending: true },
  // The lines contain the code of the fund house. Its name comes from `houses`, the list that is
  // read for this table.
  columns: ({ houses }) => [
    { key: "date", label: nls.date },
    { key: "schemeName", label: nls.schemeName },
    { key: "fundHouseCode", label: nls.fundHouse, options: labelsFrom(houses) },
    { key: "orderType", label: nls.orderType },
    { key: "amount", label: nls.orderAmount },
    {
      key: "status",
      label: nls.orderStatus,
      // The reason is undefined unless the order or its latest instalment failed.
      value: ({ status, failureReason }) => [status, failureReason],
      options: optionsOf(nls.orderStatuses),
    },
    { key: "referenceNumber", label: nls.referenceNumber },
  ],
  // Both conditions are needed. The bank decides whether an order can still be changed, but its
  // type may also be a code other than the known ones, for which `editOrder` has no screen. Such a
  // line gets no actions.
  actions: (line, dashboard) =>
    line.cancellationAllowed && line.transactionTypeCode in nls.orderTypes
      ? [
          { label: nls.edit, onClick: () => editOrder(line, dashboard) },
          { label: nls.delete, question: nls.deleteQuestion, onClick: () => confirmDeleteOrder(line, dashboard) },
        ]
      : [],
});
