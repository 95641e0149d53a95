/*
 * Holds the wording of the overview of deposit balances.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("term-deposits-overview", {
  title: "Term Deposits Overview",
  balance: "Current Balance",
  none: "No data to display",
});
