/*
 * Holds the labels for the guarantee type and the advising bank on the parties step, and the
 * column and field names for amendments.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("bank-guarantee-parties", {
  labels: {
    guaranteeType: "Type of Guarantee",
    advisingBankDetails: "Advising Bank Details",
    swiftCode: "Swift Code",
  },
  amendments: {
    newGuaranteeAmount: "New Guarantee Amount",
    amendmentNumber: "Amendment Number",
    amendmentTable: "Amendment Table",
    newExpiryDate: "Expiry Date(New)",
    dateOfAmendment: "Date of Amendment",
    narrative: "Narrative",
  },
});
