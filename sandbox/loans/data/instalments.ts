import { sumOf } from "@/base-models/money";
import { accounts, type Loan } from "../../data/accounts";
import { raiseOn, unpaid } from "../../data/alerts";
import { cover } from "../../data/cover";
import { book, pay } from "../../data/ledger";
import { daily, today } from "../../server/clock";
import { dueDays, installmentFor, interestFor, paidOf, planOf } from "./loans";

/**
 * Books the interest if a loan has a due day today, and collects all instalments that are due. If the account lacks the money, they stay
 * due.
 */
function collect(loan: Loan): void {
  const plan = planOf(loan);
  if (!plan?.payer) return;
  const { currencyCode: currency, productDTO } = loan;
  const due = dueDays(loan).filter((day) => day <= today());
  const interest = interestFor(loan, due.length - 1, loan.outstandingAmount.amount);
  if (due.at(-1) === today()) book(loan, -interest, "Interest");
  for (let at = paidOf(loan).length; at < due.length && loan.status === "ACTIVE"; at++) {
    const amount = installmentFor(loan, at, loan.outstandingAmount.amount, interest);
    const fees = at ? [] : (plan.fees ?? []);
    const payer = accounts.find((account) => account.id.value === plan.payer); // undefined if the account is at another bank
    if (payer) {
      const whole = sumOf([amount, ...fees.map((fee) => fee.amount.amount)], currency);
      if (!cover(payer, whole)) {
        if (due.at(-1) === today()) raiseOn(payer, "PC_UNPAID", unpaid(productDTO.name, { amount: whole, currency }));
        return;
      }
      pay(payer, { amount, currency }, `${productDTO.name} installment`);
      for (const fee of fees) pay(payer, fee.amount, fee.description);
    }
    book(loan, amount, "Installment");
    if (loan.outstandingAmount.amount <= 0) loan.status = "CLOSED";
  }
}

daily(() => {
  for (const account of accounts) if (account.type === "LON" && account.status === "ACTIVE") collect(account);
});
