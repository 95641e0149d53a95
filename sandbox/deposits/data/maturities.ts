import { sumOf } from "@/base-models/money";
import { type Account, accounts, type Deposit } from "../../data/accounts";
import { raiseOn, unpaid } from "../../data/alerts";
import { cover } from "../../data/cover";
import { later, monthsBetween } from "../../data/dates";
import { book, pay } from "../../data/ledger";
import { daily, today } from "../../server/clock";
import { findOrRefuse } from "../../server/records";
import { interestOnAll } from "./deposit-interest";
import { depositProducts, rateFor } from "./deposit-products";
import {
  dueDays,
  interestMonths,
  parts,
  partsOf,
  payers,
  payIn,
  payOut,
  payoutAccount,
  productOf,
  reckon,
  takeOut,
  yieldOf,
} from "./deposits";

/** The amount that is renewed at maturity, by the code of the maturity instruction. */
const renewed: Record<string, (figures: { amount: number; netInterest: number }, deposit: Deposit) => number> = {
  I: ({ amount, netInterest }, { currencyCode }) => sumOf([amount, netInterest], currencyCode),
  P: ({ amount }) => amount,
  S: (_, { rollOverAmount }) => rollOverAmount?.amount ?? 0,
  T: ({ netInterest }) => netInterest,
};

/** True if a deposit has payout instructions and all their accounts can be paid. */
function isPayable({ payoutInstructions }: Deposit): boolean {
  try {
    payoutInstructions.forEach(payoutAccount);
    return payoutInstructions.length > 0;
  } catch {
    return false;
  }
}

/**
 * Pays out or renews a deposit at maturity. If money has to be paid out, the deposit waits while it secures a loan or if an account to pay
 * is missing.
 */
export function end(deposit: Deposit): void {
  const figures = yieldOf(deposit);
  const keep = renewed[deposit.rollOverType]?.(figures, deposit) ?? 0;
  const paid = sumOf([figures.payout, -keep], deposit.currencyCode);
  if (paid > 0 && (!isPayable(deposit) || deposit.holdAmount.amount > 0)) {
    deposit.status = "MATURED";
    return;
  }
  if (!keep) {
    takeOut(deposit, deposit.currentPrincipalAmount.amount, deposit.payoutInstructions);
    return;
  }
  book(deposit, figures.netInterest, "Interest");
  if (paid > 0) {
    book(deposit, -paid, "Paid out at maturity");
    const interest = deposit.rollOverType === "T" ? 0 : Math.min(paid, figures.netInterest);
    payOut(deposit, sumOf([paid, -interest], deposit.currencyCode), interest, deposit.payoutInstructions);
  }
  const since = today();
  const maturityDate = later(since, deposit.tenure);
  const principalAmount = { amount: keep, currency: deposit.currencyCode };
  Object.assign(deposit, {
    status: "ACTIVE",
    openingDate: since,
    maturityDate,
    principalAmount,
    interestRate: rateFor(productOf(deposit), since, maturityDate),
  });
  parts.set(deposit.id.value, [{ amount: keep, since }]);
  reckon(deposit);
}

/** Collects today's instalment, unless it was paid in advance. If the account doesn't have enough money, the instalment is in arrears. */
function collect(deposit: Deposit): void {
  const { installmentDetails, id, currencyCode, productDTO } = deposit;
  const due = dueDays(deposit).indexOf(today());
  const payer = accounts.find((account) => account.id.value === payers.get(id.value) && account.status === "ACTIVE");
  if (!installmentDetails || !payer || due < 0 || partsOf(deposit).filter(({ topUp }) => !topUp).length > due) return;
  const instalment = { amount: installmentDetails.installmentAmount.amount, currency: currencyCode };
  const payee = `${productDTO.name} ${id.displayValue}`;
  if (cover(payer, instalment.amount)) {
    pay(payer, instalment, payee);
    payIn(deposit, instalment.amount, "Installment");
  } else raiseOn(payer, "PC_UNPAID", unpaid(payee, instalment));
}

/** Makes a new deposit pay its interest to an account every few months, instead of keeping it. */
export function payInterest(deposit: Deposit, months: number, { id }: Account): void {
  interestMonths.set(deposit.id.value, months);
  const { productId, name } = findOrRefuse(depositProducts, "TD02", "productId"); // a product without compounding
  deposit.productDTO = { productId, name, description: name };
  deposit.rollOverType = "P";
  deposit.payoutInstructions = [{ type: "O", accountId: id, account: id.value, percentage: 100, payoutComponentType: "I" }];
}

function earn(deposit: Deposit): void {
  const { id, openingDate, interestRate, currentPrincipalAmount, payoutInstructions } = deposit;
  const months = interestMonths.get(id.value);
  const ran = monthsBetween(openingDate, today());
  if (!months || ran.days || !ran.months || ran.months % months || !isPayable(deposit)) return;
  const interest = interestOnAll(partsOf(deposit), interestRate, today(), false);
  book(deposit, interest, "Interest");
  book(deposit, -interest, "Interest paid out");
  payOut(deposit, 0, interest, payoutInstructions);
  parts.set(id.value, [{ amount: currentPrincipalAmount.amount, since: today() }]);
  reckon(deposit);
}

daily(() => {
  for (const account of accounts)
    if (account.type === "TRD" && account.status === "ACTIVE") {
      if (account.maturityDate.slice(0, 10) === today()) end(account);
      else {
        earn(account);
        collect(account);
      }
    }
});
