/*
 * Holds the wording of the card for closed deposits.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("td-closed", {
  dashboard: { closeTermDeposit: { title: "Closed Deposits", description: "Deposits", viewAll: "View All" } },
});
