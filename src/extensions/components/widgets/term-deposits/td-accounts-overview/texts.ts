import { bundle } from "@/resources/bundle";

export const nls = bundle("td-accounts-overview", {
  accountDetails: {
    labels: {
      header: "TD Accounts Overview",
      figures: { investment: "Investment", balance: "Current Balance", maturity: "Maturity Amount" },
      position: "Current Position",
      kind: "Type Of Account Held",
      kinds: { CON: "Conventional", ISL: "Islamic" },
      noData: "No data to display",
    },
  },
});
