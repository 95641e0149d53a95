import alpha from "@/lzn/alpha/texts/common";

export default {
  ...alpha,
  /** Dates are also entered in the order in which they are shown. */
  formats: {
    dateFormat: "MMM dd, yyyy",
    dateMonthFormat: "MMM dd",
    dateTimeStampFormat: "MMM dd, yyyy hh:mm:ss a",
    dateTimehhmmFormat: "MMM dd, yyyy hh:mm a",
    dateTimeFormat: "MMM dd, yyyy hh:mm a",
  },
  "origination-generic": { common: { ok: "ok" }, productFooter: { line1: "Our site and your online applications are secure." } },
  // Also used in applications, as they show the terms of an offer.
  "offers-panel": { creditCard: { maxAddOnCardAllowed: "Maximum Authorized Users", addOnCardAllowed: "Authorized User Allowed" } },
  address: { zipCode: "Zip Code (First 5 digits are required)" },
  "application-documents": { documentIns4: "Supported file types are - .JPEG, .PNG, .doc." },
};
