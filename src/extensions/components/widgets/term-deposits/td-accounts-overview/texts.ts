/*
 * Holds the overview's texts. The keys under figures and kinds are also the values that the
 * screen's controls store, so they can't be renamed here alone.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("td-accounts-overview", {
  accountDetails: {
    labels: {
      header: "TD Accounts Overview",
      deposits: "Term Deposits",
      figures: { investment: "Investment ({amount})", balance: "Current Balance ({amount})", maturity: "Maturity Amount ({amount})" },
      position: "Current Position",
      kind: "Type Of Account Held",
      kinds: { CON: "Conventional", ISL: "Islamic" },
      noData: "No data to display",
    },
  },
});
