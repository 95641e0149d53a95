/*
 * Words the steps of an application for this market, grouped by step. Of alpha's texts, just those
 * about expenses are taken over here, and two of them are replaced. Tests find fields and buttons
 * by their visible texts, so a changed label can also require a change there.
 */
import alpha from "@/lzn/alpha/texts/origination";

/**
 * Shared by the types DLN, CDL and MDL, so that their label and message stay the same.
 */
const licence = { label: "Driver's License Number", invalid: "Please enter a valid Driver's License Number" };

/**
 * The names in braces are placeholders and must match the values that are filled in. For
 * reviewAddress, 12 Oak Street, Austin, Texas and 73301-0001 give "12 Oak Street, Austin Texas
 * 73301-0001". In the expense texts, alpha's are spread first because later members win; in the
 * opposite order, they would replace the two given here.
 */
export default {
  requirements: { header: "Help us understand your requirements" },
  "account-holder": { chequeBookRequired: "Would you like a checkbook?" },
  "assets-info": { assetInfoDisclaimer1: "", submitAssets: "" },
  "expense-info": { ...alpha["expense-info"], exenseInfoDisclaimer1: "", submitExpense: "" },
  "liabilities-info": { repaymentFrequency: "Frequency", liabilityInfoDisclaimer1: "", submitLiabilities: "" },
  "funding-table": { accept: "Yes", modify: "No" },
  "occupation-info": { employerName: "Company Name or Employer", submitOccupation: "Click here to submit employment information" },
  "income-info": {
    allIncome: "Incomes",
    submitIncome: "",
    incomeType: "Source of Income",
    incomeInfoDisclaimer1:
      "Income from alimony, child support, or separate maintenance income need not be revealed if you do not wish to have it considered as a basis for repaying this obligation. Please make sure you capture other types of income including salary and hourly wages, overtime, bonuses, public assistance, disability, pension, interest, dividends, self-employment, commission, rental pay, social security, and retirement pay. Note: Proof of income may be required.",
    messages: { incomeType: "Please select a valid source of income" },
  },
  "contact-info": { submitContact: "Click here to submit contact information.", reviewAddress: "{line1}, {city} {state} {zip}" },
  "primary-registration": {
    submitPrimary: "Click here to submit primary information",
    infoPrivate: "All your details are",
    privacyClick: "private and secure.",
    countryOfCitizenship: "Citizenship",
    citizenshipRequirement:
      "We need your citizenship information to determine eligibility for our products and also to comply with the USA PATRIOT Act.",
  },
  "identity-info": {
    dateOfIssue: "Issue Date",
    submitIdentityTitle: "Click here to submit identity information",
    ssnHelp: "We need your Social Security Number to verify your identity and to acquire credit history to process your application.",
    idNumberLabel: { DLN: licence.label, CDL: licence.label, MDL: licence.label },
    placeOfIssueLabel: { CDL: "Canadian Province of Issue", MDL: "Mexican State of Issue" },
    messages: {
      number: "Please enter a valid ID Number",
      dateOfIssue: "Please enter a valid issue date",
      countryOfIssue: "Please select a place of issue",
      numberOf: { DLN: licence.invalid, CDL: licence.invalid, MDL: licence.invalid, PAS: "Please enter a valid Passport Number" },
    },
  },
};
