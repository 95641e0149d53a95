/*
 * Holds the texts for changing a maturity instruction, together with the shared confirmation
 * messages. The flow spreads `confirmationMsg` into its own messages and then sets `AUTO_AUTH` to
 * `transactionMessage`, so the wording for that outcome is the one given here.
 */
import { bundle } from "@/resources/bundle";
import { confirmationMsg } from "@/resources/nls/confirmation-msg";

export const nls = bundle("td-amend", {
  amendTD: {
    editMaturityDetails: "Edit Maturity Instruction",
    selectAccount: "Select Account",
    existingMaturityInstruction: "Existing Maturity Instruction",
    maturityInstructionspage: "Maturity Instructions",
    validateInstruction: "The renewed maturity instruction cannot be the same as the existing maturity instruction",
    onlyClose: "Only Close on Maturity option for maturity instruction is applicable for selected deposit type.",
    nonINRAccount: "Non-INR currency account is not allowed for Term deposit transaction.",
    transactionMessage: "Your Term Deposit maturity instruction has been modified!",
  },
  reviewHeader: "You initiated a request for Edit Maturity Instruction. Please review details before you confirm!",
  confirmationMsg,
});
