import { bundle } from "@/framework/nls";

export const nls = bundle("inactive-accounts-card", {
  inactiveAccounts: { title: "Inactive Accounts", description: "Accounts", linkText: "View All" },
});
