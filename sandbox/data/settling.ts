import type { Amount } from "@/base-models/values";
import { today } from "../server/clock";
import { type Account, firstAccountOf } from "./accounts";
import { raiseOn, unpaid } from "./alerts";
import { cover } from "./cover";
import { costIn, priceOf } from "./forex";
import { book } from "./ledger";

const accountFor = (partyId: string, currency: string): Account | undefined => firstAccountOf(partyId, currency) ?? firstAccountOf(partyId);

interface Due {
  amount: Amount;
  /** The day on which it was due first. */
  since: string;
  payee: string;
  description: string;
}

/**
 * Takes what a customer owes, whichever of his accounts it comes from. Whether he has paid: on the first day he is told if he lacks the money. Who
 * has no account here pays from another bank.
 */
export function collect(partyId: string, { amount: due, since, payee, description }: Due): boolean {
  const account = accountFor(partyId, due.currency);
  if (!account) return true;
  const { amount } = costIn(due, account.currencyCode);
  const hasPaid = cover(account, amount);
  if (hasPaid) book(account, -amount, description);
  else if (since === today()) raiseOn(account, "PC_UNPAID", unpaid(payee, due));
  return hasPaid;
}

/** Pays a customer what he gets, if he has an account here. */
export function payOut(partyId: string, { amount, currency }: Amount, description: string): void {
  const account = accountFor(partyId, currency);
  if (account) book(account, amount * priceOf(currency, account.currencyCode), description);
}
