/*
 * Holds the wording of the purchase flow, which the purchase steps and the review screen share.
 */
import { bundle } from "@/resources/bundle";

/**
 * Some keys are data as well as names: those of `sources` are the values that an order's `source`
 * takes, so renaming one breaks the choice between new and existing funds. Text in braces, such as
 * {type}, is a placeholder to be filled in.
 */
export const nls = bundle("purchase-mutual-fund", {
  header: "Purchase Mutual Fund",
  selectFund: "Select Fund",
  orderDetails: "Order Details",
  tabs: "NAV Bar for top and recommended funds",
  lists: { RECOMMENDED: "Recommended Funds", TOP_PURCHASED: "Top Purchased Funds" },
  listsText:
    "Following is a list of funds recommended by our research team. Top purchased funds are mutual funds that have been the most bought by our customers",
  date: "Date",
  rating: "Rating",
  latestPrice: "Latest Price",
  periods: { oneMonth: "1 Month", threeMonth: "3 Months", oneYear: "1 Year", threeYear: "3 Years", fiveyear: "5 Years" },
  none: "--",
  buy: "Buy ({type})",
  search: "Search for a new mutual fund to purchase or pick one of your existing funds",
  sources: { NEW: "New", EXISTING: "Existing" },
  purchaseType: "Purchase Type",
  pleaseSelect: "Please select",
  purchase: "Purchase",
  transaction: "Transaction",
  transactionInParts: "Transaction (Installments)",
  selected: "Fund(s) currently selected for purchase",
  another: "Buy Another Fund",
  review: "You initiated a request for purchase of mutual fund(s). Please review details before you confirm!",
  order: "Purchase Order",
});
