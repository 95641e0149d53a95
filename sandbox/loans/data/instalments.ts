import { accounts, type Loan } from "../../data/accounts";
import { book, ledger } from "../../data/ledger";
import { daily, today } from "../../server/clock";
import { entriesOf, nextDueDays } from "./loans";

/** Takes an instalment from the account that has paid the last one. Where the money isn't there, it stays due. */
function collect(loan: Loan): void {
  const words = `${loan.productDTO.name} instalment`;
  const paid = ledger.findLast(({ description, amount }) => description === words && amount.currency === loan.currencyCode);
  const payer = accounts.find(({ id, partyId }) => id.value === paid?.key.accountId && partyId.value === loan.partyId.value);
  const usual = entriesOf(loan).findLast(({ description }) => description === "Instalment")?.amount.amount ?? 0;
  const amount = Math.min(usual, loan.outstandingAmount.amount);
  if (!payer || amount <= 0 || payer.availableBalance.amount < amount) return;
  book(payer, -amount, words);
  book(loan, amount, "Instalment");
  if (loan.outstandingAmount.amount <= 0) loan.status = "CLOSED";
}

daily(() => {
  for (const account of accounts)
    if (account.type === "LON" && account.status === "ACTIVE" && nextDueDays(account)[0]?.slice(0, 10) === today()) collect(account);
});
