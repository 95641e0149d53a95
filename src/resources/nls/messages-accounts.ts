/*
 * Supplies the messages and prompts of account forms for addresses, transactions and amounts.
 */
import { bundle } from "@/resources/bundle";

/**
 * In address, city and branch are full messages for a missing choice, while selectCity and
 * selectBranch are short prompts such as "Select City"; invalidCity is for a city that was given
 * but isn't valid.
 */
export const nls = bundle("messages-accounts", {
  address: {
    country: "Please select country",
    state: "Please select state",
    invalidCity: "Please specify a valid city",
    city: "Please select city",
    branch: "Please select branch",
    zipcode: "Please enter a valid zip code",
    addressType: "Please Select Address Type",
    selectCity: "Select City",
    selectBranch: "Select Branch",
    selectAddress: "Select Address",
  },
  transactions: { select: "Please Select", specifyReason: "Please Select Reason", specifyChequeNumber: "Enter Valid Cheque Number" },
  invalidAmount: "Please enter valid amount",
});
