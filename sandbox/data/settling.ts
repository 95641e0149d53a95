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
  /** The day on which it was first due. */
  since: string;
  payee: string;
  description: string;
}

/**
 * Takes what a customer owes from one of their accounts, if possible one in the same currency. Returns true if it was paid. If the money
 * isn't enough, the customer gets an alert on the first day. Customers without an account here pay from another bank.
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

/** Pays money to a customer's account. Does nothing if the customer has none here. */
export function payOut(partyId: string, { amount, currency }: Amount, description: string): void {
  const account = accountFor(partyId, currency);
  if (account) book(account, amount * priceOf(currency, account.currencyCode), description);
}
