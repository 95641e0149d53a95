import { bundle } from "../bundle";

/** The instructions to the bank, and who pays its charges. */
export const nls = bundle("instruction-details", {
  labels: {
    charges: "Charges",
    chargesBorneBy: "Charges Borne By",
    BYAPPLICANT: "Applicant",
    BYCOUNTERPARTY: "Beneficiary",
    chargesAccount: "Charges Account",
    chargesFromBeneficiary: "Charges Borne By Beneficiary",
    modeOfDelivery: "Mode of Delivery for Advice",
    SWIFT: "Swift",
    MAIL: "Mail",
    advBankSwiftCode: "Advising Bank SWIFT ID",
    issueBank: "Issuing Bank",
    instructionsToBank: "Instructions to the Bank: Not forming part of LC",
    remarks: "Remarks",
    description: "Description",
    otherInstruction: "Other Instruction",
    instructionCheckStatement:
      "This collection and any further relevant advice are subject to Uniform Rules for Collection ( 1995 Revision) ICC Publication Number 522",
    advicesTable: "Advices Table",
    swiftTable: "Swift Table",
    guaranteeTable: "Guarantee Table",
    commissionTable: "Commission Table",
    chargesTable: "Charges Table",
    documentTable: "Documents Table",
    deletedDocTable: "Deleted Documents Table",
  },
});
