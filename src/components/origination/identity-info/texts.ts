import { bundle } from "@/resources/bundle";

export const nls = bundle("identity-info", {
  ssn: "Social Security Number",
  /** Explains what the number is for. Only some markets have this text. */
  ssnHelp: "",
  idType: "Type of Identification",
  idNumber: "ID Number",
  placeOfIssue: "State of Issue",
  dateOfIssue: "Date of Issue",
  expiryDate: "Expiration Date",
  submitIdentity: "Submit Identity Information",
  /** Tooltip of the button. Only some markets have one. */
  submitIdentityTitle: "",
  /** Labels by type of document, as some markets have different ones. */
  idNumberLabel: { DLN: "ID Number", CDL: "ID Number", MDL: "ID Number", PAS: "Passport Number" },
  placeOfIssueLabel: { CDL: "State of Issue", MDL: "State of Issue", PAS: "Country of Issue" },
  messages: {
    type: "Please select an identification type",
    ssn: "Please enter a valid social security number",
    number: "Please enter a valid identification number",
    numberOf: {
      DLN: "Please enter a valid identification number",
      CDL: "Please enter a valid identification number",
      MDL: "Please enter a valid identification number",
      PAS: "Please enter a valid identification number",
    },
    placeOfIssue: "Please select a place of issue",
    countryOfIssue: "Please select a country  of Issue",
    dateOfIssue: "Please enter a valid date of Issue",
    validExpiryDate: "Please enter a valid expiration date",
    issueDateError: "Issue date cannot be greater than {issuedate}",
    expiryDateError: "Expiration date cannot be greater than {expdate}",
    expiryDaterange: "Enter date between {startDate} and {endDate}",
  },
});

const wordFor = (words: Record<string, string>, type: string, usual: string) => words[type] ?? usual;

/** Returns the labels and error messages of the fields for a type of document. */
export const wordsOf = (type: string): Record<"number" | "invalidNumber" | "place" | "noPlace", string> => ({
  number: wordFor(nls.idNumberLabel, type, nls.idNumber),
  invalidNumber: wordFor(nls.messages.numberOf, type, nls.messages.number),
  place: wordFor(nls.placeOfIssueLabel, type, nls.placeOfIssue),
  noPlace: type === "PAS" ? nls.messages.countryOfIssue : nls.messages.placeOfIssue,
});
