import { sumOf } from "@/framework/base-models/money";
import { accounts, type Deposit } from "../../data/accounts";
import { book } from "../../data/ledger";
import { daily, today } from "../../server/clock";
import { later } from "./deposit-interest";
import { rateFor } from "./deposit-products";
import { exchanged, parts, payoutAccount, productOf, reckon, takeOut, yieldOf } from "./deposits";

/** How much of a deposit begins anew when it ends, by what its owner wants. */
const renewed: Record<string, (figures: { amount: number; netInterest: number }, deposit: Deposit) => number> = {
  I: ({ amount, netInterest }) => sumOf([amount, netInterest]),
  P: ({ amount }) => amount,
  S: (_, { rollOverAmount }) => rollOverAmount?.amount ?? 0,
  T: ({ netInterest }) => netInterest,
};

/** The account that a deposit pays to; null where nobody has said it, or where it takes nothing any more. */
function targetOf({ payoutInstructions: [instruction] }: Deposit) {
  try {
    return instruction ? { instruction, account: payoutAccount(instruction) } : null;
  } catch {
    return null;
  }
}

/** Pays a deposit out, or begins it anew. What can't be paid waits for its owner. */
function end(deposit: Deposit): void {
  const figures = yieldOf(deposit);
  const keep = renewed[deposit.rollOverType]?.(figures, deposit) ?? 0;
  const paid = sumOf([figures.payout, -keep]);
  const to = targetOf(deposit);
  if (paid > 0 && (!to || deposit.holdAmount.amount > 0)) {
    deposit.status = "MATURED";
    return;
  }
  if (!keep) {
    takeOut(deposit, deposit.currentPrincipalAmount.amount, to!.instruction);
    return;
  }
  book(deposit, figures.netInterest, "Interest");
  if (paid > 0) {
    book(deposit, -paid, "Paid out at maturity");
    if (to?.account)
      book(
        to.account,
        exchanged(paid, deposit.currencyCode, to.account.currencyCode),
        `${deposit.productDTO.name} ${deposit.id.displayValue}`,
      );
  }
  const since = today();
  const maturityDate = later(since, deposit.tenure);
  const principalAmount = { amount: keep, currency: deposit.currencyCode };
  Object.assign(deposit, {
    openingDate: since,
    maturityDate,
    principalAmount,
    interestRate: rateFor(productOf(deposit), since, maturityDate),
  });
  parts.set(deposit.id.value, [{ amount: keep, since }]);
  reckon(deposit);
}

daily(() => {
  for (const account of accounts)
    if (account.type === "TRD" && account.status === "ACTIVE" && account.maturityDate.slice(0, 10) === today()) end(account);
});
