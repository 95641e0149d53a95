import { bundle } from "@/resources/bundle";

export const nls = bundle("authorize-consent", {
  heading: {
    AccountConsentAuthorization: "Consent Authorization",
    PaymentConsentAuthorization: "Confirm Payment Account",
  },
  ConsentAuthorization: {
    Selectandconfirmaccounts: "Select and confirm account(s) to share information with {touchPointName}.",
    SelectDebitorAccount: "Please select the account to pay from:",
    selectDetail: "Please check the details below are correct.",
  },
  amount: "Amount",
  validUntil: "Note: {touchPointName} will access your information from selected account(s) {validUntilDate}",
  date: "until: {date}.",
  askedBy: "Asked by",
  merchantName: "Merchant Name",
  paymentReference: "Payment Reference",
  sortCode: "Sort Code",
  accountValue: "{accountType} | {accountNumber}",
  grant: "Allow",
  refuse: "Refuse",
  incomplete: "The application that led here hasn't said what it asks for. Go back to it and begin anew.",
  /** Where the bank doesn't name it. */
  application: "the application that led you here",
  kept: "Your answer has been kept. You can close this page and go back to the application.",
  unsafe: "Your answer has been kept, but the way back to the application isn't safe. You can close this page.",
});
