/*
 * Holds the labels for the terms of a guarantee, such as its amount, dates and validity.
 */
import { bundle } from "@/resources/bundle";

/**
 * The keys under validityType are the codes kept in a guarantee. guaranteeRecord compares with
 * "LIMITED" to decide whether dates are sent.
 */
export const nls = bundle("bank-guarantee-commitment", {
  labels: {
    applicantRefNo: "Applicant Contract Ref No",
    beneRefNo: "Beneficiary Contract Ref No",
    guaranteeAmount: "Guarantee Amount",
    effectiveDate: "Effective Date",
    closureDate: "Closure Date",
    expiryDate: "Guarantee Expiry Date",
    expiryPlace: "Place of Expiry",
    validityType: "Validity Type",
    expiryCondition: "Expiry Condition",
    invalidAmount: "Amount should be greater than 0",
    amountError: "Amount should be lesser than 1 trillion",
  },
  validityType: {
    LIMITED: "Limited",
    UNLIMITED: "Unlimited",
  },
});
