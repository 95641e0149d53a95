/*
 * Holds the labels for a notional account; `notionalHeader` uses one as description.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("notional-account-details", {
  branchCode: "Branch",
  currency: "Currency",
  notionalAccount: "Notional Account",
  add: "Add",
});
