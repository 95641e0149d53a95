/*
 * The wording for changing who gets the money of a recurring deposit. The key `A` in
 * `rollOverType` is the same value that the flow puts into its request.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("rd-amend", {
  header: {
    amend: "Edit Maturity Instruction",
    reviewHeader: "You Initiated a request for Edit Maturity Instruction. Please review details before you confirm!",
  },
  accountNumber: "Account Number",
  maturityInstruction: "Maturity Instruction",
  rollOverType: { A: "Close on Maturity" },
  present: "Currently Paid To",
  payTo: "Pay To",
  creditAccountNum: "Principal & Interest Credit Account Number",
  confirmScreenLabels: { createSuccessMessage: "Request Submitted Successfully." },
});
