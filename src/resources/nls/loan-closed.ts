/*
 * Supplies the title, the description and the "View All" text for closed loans.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("loan-closed", {
  closedLoans: { closed_title: "Closed Loans", closed_description: "Loans", closed_viewall: "View All" },
});
