import { bundle } from "@/resources/bundle";

export const nls = bundle("payment-new-recipient", {
  addNew: "Add New Beneficiary",
  transferMode: "Transfer Mode",
  select: "Select",
  info: "You will first add the bank account details of the recipient and then continue to transfer",
  addBankAccount: "Add Bank Account",
  modes: { BANK: "Bank Account", EMAIL: "Email", MOBILE: "Mobile" },
});
