/*
 * Supplies the wording of the liabilities step, which the step's screen picks member by member for
 * its labels, hints and messages.
 */
import { bundle } from "@/resources/bundle";

/**
 * Names in braces, such as {limit}, {min} and {max}, are places for values, so a new wording has
 * to keep them as they are. The screen refers to the keys by their exact spelling, including
 * liablilityType, so a key must be renamed in both places.
 */
export const nls = bundle("liabilities-info", {
  submitLiabilities: "Click here to Submit Liabilities Information",
  primaryLiability: "Primary Liability",
  additionalLiability: "Additional Liability",
  addLiability: "Add a Liability",
  addAnotherLiability: "Add another Liability",
  allLiabilities: "Liabilities",
  liabilityType: "Type of Liability",
  liabilityValue: "Original Value",
  outstandingValue: "Outstanding Value",
  repaymentFrequency: "Repayment Frequency",
  ownership: "Share of Liability (%)",
  coAppFillDetails: "Let the co-applicant fill his details",
  hints: { add: "Click For Added Liability", edit: "Click For Edit  Liability", remove: "Click For Delete Liability" },
  noLiabilities: "No Liabilities Added",
  limitExceeded: "You can only add up to {limit} liability records.",
  liabilityInfoDisclaimer1: "Identify all your debts that you are currently servicing.",
  messages: {
    liablilityType: "Please select a valid liability type",
    liabilityValue: "Outstanding value entered cannot be greater than original",
    repaymentFrequency: "Please select a valid repayment frequency type",
    ownershipLiability: "Please provide a valid share of liability %",
    ownershipMinError: "Please enter a percentage greater than {min}",
    ownershipMaxError: "Please enter a percentage less than {max}",
  },
});
