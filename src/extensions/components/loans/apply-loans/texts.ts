/*
 * Supplies the words for requesting a call, both on the form and on the confirm screen. The bank's
 * name is inserted into the consent text when this module is loaded.
 */
import { bank } from "@/resources/bank";
import { bundle } from "@/resources/bundle";

/**
 * The keys of `subjects` are more than names for texts: the view model derives its `Subject` type
 * from them, and they're sent to the bank and used in the address of the product list. Renaming
 * one therefore changes the requests.
 */
export const nls = bundle("apply-loans", {
  label: {
    cardHeading: "Schedule a Call",
    personalDetails: "Provide Details",
    name: "Name",
    mobile: "Mobile Number",
    email: "Email ID",
    amount: "Amount Required",
    applyFor: "I want to apply for:",
    loanCategory: "I want a loan for:",
    applyForScss: "I want to apply for social security scheme product:",
    applyForInsurance: "I want an insurance for:",
    chooseDate: "Choose Date*:",
    timeSlot: "Choose Time*:",
    chooseDateNote: "Note: If the selected date falls on Holidays, we will be calling you on the next working day.",
    branchInfo: "Branch Information",
    searchBranchBy: "Search Branch By:",
    accNo: "Account Number",
    pin: "Pincode",
    enterPincode: "Enter Pin Code",
    selectBranch: "Select Branch",
    selectBranchError: "Please Select a branch to proceed.",
    selectLoanProductError: "Please select a loan product to proceed.",
    modalMessage: `By submitting the above details, you are authorizing ${bank.name} to call you and send promotional communication even though you may have registered under Do Not Call.`,
    continue: "Proceed",
  },
  asked: { date: "Date", time: "Time" },
  subjects: { LOAN: "Loan", INSURANCE: "Insurance", SCSS: "Social security scheme" },
});
