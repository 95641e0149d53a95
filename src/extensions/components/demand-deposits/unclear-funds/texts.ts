import { bundle } from "@/resources/bundle";

export const nls = bundle("unclear-funds", {
  header: "Uncleared Funds",
  selectAccount: "Select Account",
  date: "Date",
  clearingDate: "Expected Clearing Date",
  description: "Description",
  amount: "Amount",
  noFunds: "This account has no uncleared funds.",
});
