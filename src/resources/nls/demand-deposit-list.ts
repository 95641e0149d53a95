/*
 * Labels the accounts in a list by joint holding, net balance and kind, and names the list of
 * inactive ones.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("demand-deposit-list", {
  cardDetails: { jointAccount: "Joint Account", netBalance: "Net Balance", islamic: "Islamic", conventional: "Conventional" },
  closeAccountList: "Inactive Account List",
  back: "Back",
});
