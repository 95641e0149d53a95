import { bundle } from "@/resources/bundle";

export const nls = bundle("account-details", {
  accountDetails: {
    labels: {
      accountDetails: "Account Details",
      balances: "Balances",
      limits: "Limits",
      facilities: "Facilities",
    },
  },
});
