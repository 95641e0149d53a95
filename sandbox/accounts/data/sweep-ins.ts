import type { Identifier } from "@/base-models/values";
import { type Account, accounts } from "../../data/accounts";
import { coverBy } from "../../data/cover";
import { book, pay } from "../../data/ledger";
import { identifier } from "../../data/parties";
import { takeOut } from "../../deposits/data/deposits";
import { stored } from "../../server/state";

/** Links between accounts. If the first one lacks money, the provider account fills it up. */
export const sweepIns = stored((): { accountId: string; providerAccountId: Identifier; instructionNumber: string }[] => [
  { accountId: "100100004121", providerAccountId: identifier("D4132"), instructionNumber: "700412" },
]);

const providerOf = ({ providerAccountId: { value } }: (typeof sweepIns)[number]) => accounts.find(({ id }) => id.value === value);

/** An account's links to accounts that fill it up. Links to closed ones don't count. */
export const linkedTo = (accountId: string) =>
  sweepIns.filter((link) => link.accountId === accountId && providerOf(link)?.status !== "CLOSED");

/**
 * Moves the missing amount from another account, or as much of it as that one has. It can come from a deposit before its maturity, unless
 * the deposit is pledged.
 */
export function fillUp(target: Account, provider: Account | undefined, lacking: number): void {
  if (provider?.status !== "ACTIVE" || provider.currencyCode !== target.currencyCode) return;
  const amount = Math.min(lacking, provider.type === "TRD" ? provider.currentPrincipalAmount.amount : provider.availableBalance.amount);
  if (amount <= 0) return;
  if (provider.type === "TRD") {
    if (!provider.holdAmount.amount) takeOut(provider, amount, [{ type: "O", accountId: target.id }]);
    return;
  }
  pay(provider, { amount, currency: provider.currencyCode }, `Sweep to ${target.id.displayValue}`);
  book(target, amount, `Sweep from ${provider.id.displayValue}`);
}

coverBy((account) => linkedTo(account.id.value).map((link) => (lacking) => fillUp(account, providerOf(link), lacking)));
