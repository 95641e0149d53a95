import type { Deposit } from "../../data/accounts";
import type { User } from "../../data/users";
import { today } from "../../server/clock";
import { refuse } from "../../server/refusal";
import type { Shaped } from "../../server/shape";
import { amount, payoutOf, payouts } from "./deposit-shapes";
import { maturityOf, money, partsOf, productOf } from "./deposits";

/** The names of maturity instructions, by code. */
export const instructionWords: Record<string, string> = {
  A: "Close on Maturity",
  I: "Renew Principal and Interest",
  P: "Renew Principal and Pay Out the Interest",
  S: "Renew Special Amount and Pay Out the Remaining Amount",
  T: "Renew Interest and Pay Out the Principal",
};

export const instructions = {
  "rollOverType?": "text",
  "rollOverAmount?": amount,
  "payoutInstructions?": payouts,
} as const;

/**
 * Returns what is renewed at maturity. Refused if the product doesn't allow it, or if the amount to renew isn't less than the maturity
 * amount.
 */
export function checkRenewal(one: Deposit, body: Shaped<typeof instructions>) {
  const type = body.rollOverType ?? one.rollOverType;
  const { rollOverTypes = ["A", "I", "P", "S", "T"], kind } = productOf(one);
  if (!(kind === "RD" ? ["A"] : rollOverTypes).includes(type))
    refuse("PERN_TD_0030", "This maturity instruction isn't applicable for the selected deposit type.");
  const special = Number(body.rollOverAmount?.amount ?? 0);
  if (
    type === "S" &&
    !(
      special > 0 &&
      special < maturityOf(one, partsOf(one).length ? undefined : [{ amount: one.principalAmount.amount, since: today() }]).amount
    )
  )
    refuse("PERN_TD_0031", "The amount to renew must be less than the maturity amount.");
  return { rollOverType: type, rollOverAmount: type === "S" ? money(special, one.currencyCode) : undefined };
}

/** Checks a deposit's maturity instructions and returns them: what is renewed, and the account for the rest. */
export function checkInstructions(user: User, one: Deposit, body: Shaped<typeof instructions>) {
  const renewal = checkRenewal(one, body);
  return { ...renewal, payoutInstructions: renewal.rollOverType === "I" ? [] : [payoutOf(user, body.payoutInstructions?.[0])] };
}

export const setInstructions = (...change: Parameters<typeof checkInstructions>): void =>
  void Object.assign(change[1], checkInstructions(...change));
