/*
 * Builds fixed lists of codes with their labels, such as the salutation DR with "Dr". Each call
 * pairs the name of one list with its table of codes, and the exported array gathers the results.
 */
import { enumeration } from "../server/lookup";

export default [
  enumeration("salutation", { MR: "Mr", MRS: "Mrs", MS: "Ms", DR: "Dr", OTH: "Others" }),
  enumeration("coApplicantRelationship", { SPOUSE: "Spouse", PARENT: "Parent", CHILD: "Child", SIBLING: "Sibling", OTHER: "Other" }),
  enumeration("gender", { M: "Male", F: "Female", O: "Others" }),
  enumeration("maritalStatus", { S: "Single", M: "Married", D: "Divorced", W: "Widowed" }),
  enumeration("statementFrequency", { M: "Monthly", Q: "Quarterly", Y: "Yearly" }),
  enumeration("debitCardType", { CLASSIC: "Classic", GOLD: "Gold" }),
];
