import alpha from "@/lzn/alpha/texts/origination";

const licence = { label: "Driver's License Number", invalid: "Please enter a valid Driver's License Number" };

export default {
  "expense-info": alpha["expense-info"],
  "card-balance-transfer": alpha["card-balance-transfer"],
  "primary-registration": {
    countryOfCitizenship: "Citizenship",
    citizenshipRequirement:
      "We need your citizenship information to determine eligibility for our products and also to comply with the USA PATRIOT Act.",
  },
  "identity-info": {
    ssnHelp: "We need your Social Security Number to verify your identity and to acquire credit history to process your application.",
    idNumberLabel: { DLN: licence.label, CDL: licence.label, MDL: licence.label },
    placeOfIssueLabel: { CDL: "Canadian Province of Issue", MDL: "Mexican State of Issue" },
    messages: {
      number: "Please enter a valid ID Number",
      numberOf: { DLN: licence.invalid, CDL: licence.invalid, MDL: licence.invalid, PAS: "Please enter a valid Passport Number" },
    },
  },
};
