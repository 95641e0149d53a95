/*
 * Holds the three section headings of the account details.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("account-details", {
  accountDetails: {
    labels: {
      balances: "Balances",
      limits: "Limits",
      facilities: "Facilities",
    },
  },
});
