import { observable } from "mobx";
import type { Enumerated } from "@/base-models/calls/enumeration";
import { format } from "@/base-models/formatters";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import type { MaturityInstruction, MaturityRequest, PayoutComponent } from "@/records/deposits";
import { bundle } from "@/resources/bundle";
import { type DepositPayout, instructionOf, newPayout, payoutRows } from "./payout";
import { nls as payoutTexts } from "./td-payout.texts";

const nls = bundle("conventional-maturity-instructions", {
  interest: "Interest",
  profit: "Profit",
  instructions: {
    A: "Close on Maturity",
    I: "Renew Principal and {interestType}",
    P: "Renew Principal and Pay Out the {interestType}",
    S: "Renew Special Amount and Pay Out the Remaining Amount",
    T: "Renew {interestType} and Pay Out the Principal",
    N: "No Instruction set",
  },
});

/** Returns the word for a deposit's earnings: "Profit" for an Islamic deposit, otherwise "Interest". */
export const earningsOf = (module: string | null | undefined): string => (module === "ISL" ? nls.profit : nls.interest);

/** Returns the possible maturity instructions, worded for the deposit's module. With `offered`, only those that the bank offers. */
export const maturityInstructions = (module?: string | null, offered?: readonly Enumerated[]) =>
  Object.entries(nls.instructions)
    .filter(([code]) => !offered || offered.some((one) => one.code === code))
    .map(([value, text]) => ({ value, label: format(text, { interestType: earningsOf(module) }) }));

/** Returns the component for the payout instruction: `P` (principal) or `I` (interest). Undefined if nothing is paid out at maturity. */
export const paidOut = (rollOverType: string): PayoutComponent | undefined =>
  ({ A: "P", S: "P", T: "P", P: "I" })[rollOverType] as PayoutComponent | undefined;

/** The maturity instruction of a deposit, as entered in a form. */
export interface Maturity {
  rollOverType: MaturityInstruction | "";
  /** The amount to renew, for the instruction `S`. */
  rollOverAmount: number | null;
  payout: DepositPayout;
}

export const newMaturity = (payout = newPayout()): Maturity =>
  observable({ rollOverType: "", rollOverAmount: null, payout }, {}, { deep: false });

/** Converts the entries to what is sent. The amount to renew and the payout are included only if the instruction needs them. */
export function maturityRequest({ rollOverType, rollOverAmount, payout }: Maturity, currency: string): MaturityRequest {
  const component = paidOut(rollOverType);
  return {
    rollOverType: rollOverType as MaturityInstruction,
    ...(rollOverType === "S" && { rollOverAmount: { amount: rollOverAmount!, currency } }),
    ...(component && { payoutInstructions: [instructionOf(payout, component)] }),
  };
}

/** Returns the rows about the maturity instruction for a review. */
export const maturityRows = (request: MaturityRequest, module?: string): SectionedRows => [
  { label: payoutTexts.payoutInstructions.maturityInstruction, value: request.rollOverType, options: maturityInstructions(module) },
  { label: payoutTexts.payoutInstructions.renewAmount, value: request.rollOverAmount },
  ...payoutRows(request.payoutInstructions?.[0]),
];
