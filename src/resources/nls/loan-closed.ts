import { bundle } from "@/framework/nls";

export const nls = bundle("loan-closed", {
  closedLoans: { closed_title: "Closed Loans", closed_description: "Loans", closed_viewall: "View All" },
});
