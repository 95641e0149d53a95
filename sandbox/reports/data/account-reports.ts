import { accountOf, accountsOf } from "../../data/accounts";
import { later } from "../../data/dates";
import { ledger } from "../../data/ledger";
import { payeesOf } from "../../payments/data/payees";
import { today } from "../../server/clock";
import { type Content, during, partyOf, worded } from "./asked";

/** An account's entries, the newest first. Among entries of the same time, the one booked last comes first: it has the final balance. */
const entriesOf = (accountId: string) =>
  ledger
    .filter(({ key }) => key.accountId === accountId)
    .reverse()
    .sort((a, b) => b.date.localeCompare(a.date));

/** Each account's balance at the end of each day of a period, or today's if no period is given. */
export const dailyBalances: Content = ({ startDate, endDate }, user) => {
  const last = endDate && endDate < today() ? endDate : today();
  const days: string[] = [];
  for (let at = last; at >= (startDate ?? last) && days.length < 366; at = later(at, { days: -1 })) days.push(at);
  return accountsOf(user).flatMap(({ id, productDTO, currentBalance }) => {
    const entries = entriesOf(id.value);
    const opening = entries.at(-1);
    const before = opening && {
      ...opening.amount,
      amount: opening.runningBalance.amount + (opening.transactionType === "C" ? -1 : 1) * opening.amount.amount,
    };
    return days.map((date) => ({
      date,
      account: id,
      product: productDTO.name,
      balance:
        date === today()
          ? currentBalance
          : (entries.find((entry) => entry.date.slice(0, 10) <= date)?.runningBalance ?? before ?? currentBalance),
    }));
  });
};

/** The `account` parameter contains the account and its branch, e.g. `100300009001~1003`. */
export const transactionSummary: Content = (asked, user) => {
  const { id } = accountOf(user, asked.account?.split("~")[0] ?? "");
  return entriesOf(id.value)
    .filter(({ date }) => during(asked, date))
    .map(({ key, date, description, transactionType, amount, runningBalance }) => ({
      date,
      reference: key.transactionReferenceNumber,
      description,
      debit: transactionType === "D" ? amount : "",
      credit: transactionType === "C" ? amount : "",
      runningBalance,
    }));
};

export const partyBeneficiaries: Content = (asked, user) =>
  payeesOf({ ...user, party: partyOf(asked, user) }).map(({ payeeName, nickName, payeeType, accountNumber, bankDetails, createdBy }) => ({
    payeeName,
    nickName,
    payeeType: worded(payeeType),
    accountNumber,
    bank: bankDetails?.name,
    createdBy,
  }));
