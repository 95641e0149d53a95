import { bundle } from "@/framework/nls";

export const nls = bundle("td-closed", {
  dashboard: { closeTermDeposit: { title: "Closed Deposits", description: "Deposits", viewAll: "View All" } },
});
