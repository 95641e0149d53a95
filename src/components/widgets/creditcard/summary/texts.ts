/*
 * The texts for the card summary; `{count}` in `cardCount` is the place for the number of cards.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("summary", {
  summary: {
    summary: "Summary",
    cardTitle: "Credit Cards",
    totalcreditlimit: "Total Credit Limit",
    availablecredit: "Total Available Limit",
    noData: "You do not have any credit card with us.",
    bottomText: "Apply for a new?",
  },
  cardCount: { one: "{count} Card", other: "{count} Cards" },
});
