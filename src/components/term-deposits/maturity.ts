import { observable } from "mobx";
import type { Enumerated } from "@/base-models/calls/enumeration";
import { format } from "@/base-models/formatters";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import type { MaturityInstruction, MaturityRequest, PayoutComponent } from "@/records/deposits";
import { bundle } from "@/resources/bundle";
import { type DepositPayout, instructionOf, newPayout, payoutRows } from "./payout";
import { nls as texts } from "./td-payout.texts";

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

/** What an Islamic deposit earns is called profit. */
export const earningsOf = (module: string | null | undefined): string => (module === "ISL" ? nls.profit : nls.interest);

/** What may happen when a deposit matures, in words for its module; the codes that the bank offers, or all. */
export const maturityInstructions = (module?: string | null, offered?: readonly Enumerated[]) =>
  Object.entries(nls.instructions)
    .filter(([code]) => !offered || offered.some((one) => one.code === code))
    .map(([value, text]) => ({ value, label: format(text, { interestType: earningsOf(module) }) }));

/** What is paid out at maturity; nothing where all of it is renewed. */
export const paidOut = (rollOverType: string): PayoutComponent | undefined =>
  ({ A: "P", S: "P", T: "P", P: "I" })[rollOverType] as PayoutComponent | undefined;

/** What is to happen when a deposit matures, as it is being entered. */
export interface Maturity {
  rollOverType: MaturityInstruction | "";
  /** What is renewed of it, where that is neither all nor nothing. */
  rollOverAmount: number | null;
  payout: DepositPayout;
}

export const newMaturity = (payout = newPayout()): Maturity =>
  observable({ rollOverType: "", rollOverAmount: null, payout }, {}, { deep: false });

/** What is sent of it: an amount to renew and a payout only where there is any. */
export function maturityRequest({ rollOverType, rollOverAmount, payout }: Maturity, currency: string): MaturityRequest {
  const component = paidOut(rollOverType);
  return {
    rollOverType: rollOverType as MaturityInstruction,
    ...(rollOverType === "S" && { rollOverAmount: { amount: rollOverAmount!, currency } }),
    ...(component && { payoutInstructions: [instructionOf(payout, component)] }),
  };
}

/** A review's rows of what happens at maturity. */
export const maturityRows = (request: MaturityRequest, module?: string): SectionedRows => [
  { label: texts.payoutInstructions.maturityInstruction, value: request.rollOverType, options: maturityInstructions(module) },
  { label: texts.payoutInstructions.renewAmount, value: request.rollOverAmount },
  ...payoutRows(request.payoutInstructions?.[0]),
];
