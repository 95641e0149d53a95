import { bundle } from "@/resources/bundle";

/** What the bank's calculator tells beyond the product's. */
export const nls = bundle("bank-calculator", {
  maturityInstruction: "Maturity Instruction",
  interestRate: "Interest Rate",
  maturityDate: "Maturity Date",
  paidOut: "Paid Out on Maturity",
  renewed: "Renewed on Maturity",
});
