/*
 * Holds the English texts for choosing an offer and for its review.
 */
import { bundle } from "@/resources/bundle";

/**
 * `interestRate` has its own percent sign, so `rateOf` inserts the bare number: 8.75 gives
 * "Interest Rate : 8.75%".
 */
export const nls = bundle("product-offers", {
  submitOffers: "Click here to submit Offers",
  offerHeading: "Please make your selection by clicking one of the offers below.",
  interestRate: "Interest Rate : {interestRate}%",
  features: "Features",
  selectedOffer: "Selected Offer",
  noOffers: "There are no eligible offers available for the input loan requirements",
  changeLoan: "Change the Loan",
  offerSelect: "Please select an Offer",
  selectOffer: "Click here to select {offer} offer",
});
