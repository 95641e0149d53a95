/*
 * Holds the English texts for what happens to a deposit's money at maturity. The flow for a new
 * deposit takes a section heading from here. The keys of `options` are codes, so only their labels
 * can be reworded freely.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("td-payout", {
  payoutInstructions: {
    header: "Payout Details",
    maturityInstruction: "Maturity Instruction",
    payTo: "Pay To",
    networkType: "Network Type",
    accountName: "Account Name",
    bankCode: "Bank Code",
    lookUpBankCode: "Look Up Bank Code",
    submit: "Submit",
    invalidBankCode: "Please validate bank code by clicking on Submit",
    renewAmount: "Roll over Amount",
    invalidNetworkType: "Please select Domestic Network Type",
    accountNoValidation: "Account Numbers do not match.",
    validationMessage: "Input account number field first",
    accountNumberError: "Enter valid account number",
    creditAccount: "Principal/Interest Payout Account",
    options: { O: "Own Account", I: "Internal Account", E: "Domestic Bank Account" },
  },
});
