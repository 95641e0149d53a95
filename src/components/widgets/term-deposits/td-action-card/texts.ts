/*
 * Holds the texts of the two cards; the calculator has no description.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("td-action-card", {
  termDeposit: {
    open: { title: "New Deposit", description: "Apply for New Term Deposits" },
    calculator: { title: "Deposit Calculator" },
  },
});
