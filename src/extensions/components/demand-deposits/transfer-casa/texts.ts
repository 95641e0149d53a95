import { bundle } from "@/resources/bundle";

export const nls = bundle("transfer-casa", {
  accountTypes: { SAVINGS: "Savings", CURRENT: "Current" },
  address: {
    branch: "Branch",
  },
  transferCASA: {
    heading: "Transfer Savings Account",
    cardHeading: "Transfer Savings Account",
    selectAccount: "Select Account",
    accountNumber: "Account Number",
    city: "City",
    branch: "Branch",
    accountType: "Account Type",
    accTransferTo: "Account Transfer To",
    reviewHeaderMsg: "You initiated a request for Transfer Savings Account. Please review details before you confirm!",
    confirmInfo: "Account transfer will be effected after EOD Completion.",
    next: "Next",
    confirm: "Confirm",
  },
  messages: {
    selectCity: "Please Select City",
    selectBranch: "Please Select Branch",
    branch: "Please select a valid branch",
  },
});
