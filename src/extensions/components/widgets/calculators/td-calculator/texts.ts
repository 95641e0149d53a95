import { bundle } from "@/resources/bundle";

/** Texts that only this bank's calculator needs. */
export const nls = bundle("bank-calculator", {
  maturityInstruction: "Maturity Instruction",
  interestRate: "Interest Rate",
  maturityDate: "Maturity Date",
  paidOut: "Paid Out on Maturity",
  renewed: "Renewed on Maturity",
});
