/*
 * Texts for the trade finance links; the keys under default identify the links, and clickHere
 * takes a link's label as {name}.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("trade-finance-links", {
  widgetHeading: "Trade Finance",
  tradeFinanceLinks: {
    default: {
      "letter-of-credit": "Letter Of Credit",
      "bank-guarantee": "Bank Guarantee",
      "bill-payments": "Bill Payments",
      "bill-acceptance": "Bill Acceptance",
    },
  },
  clickHere: "Click for {name}",
});
