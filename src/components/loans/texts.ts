/*
 * Holds the wording of the loan cards, with {value} left to fill in.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("loan-listing", {
  cardDetails: {
    balance_heading: "Outstanding Amount",
    listingPercent: "@ {value}",
    islamic: "Islamic",
    conventional: "Conventional",
  },
});
