/*
 * Holds the labels for a fund's details, with `{rating}` as the place for a figure out of five.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("mutual-funds-global", {
  schemeName: "Scheme Name",
  latestPrice: "Latest Price",
  fundHouse: "Fund House",
  fundCategory: "Fund Category",
  schemeSuitability: "Scheme Suitability",
  recommendedFund: "Recommended Fund",
  fundRating: "Rating",
  rating: "{rating} of 5",
  viewMore: "View More",
});
