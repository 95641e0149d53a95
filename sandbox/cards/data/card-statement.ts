/*
 * Lays out a card's entries as a printable statement, either for billed months or for the time
 * since the last closing. `billedPaper` and `unbilledPaper` pick the entries, the period and the
 * two balances from the card ledger, and `cardPaper` arranges them.
 */
import { rounded } from "@/base-models/money";
import type { CreditCard } from "../../data/cards";
import { today } from "../../server/clock";
import type { Paper } from "../../server/paper";
import { dayWritten, written } from "../../server/sheet";
import { billedEntries, type CardEntry, cardBalance, latestStatement, statementOf, unbilledEntries } from "./card-ledger";

type Month = [year: number, month: number];

/**
 * Month 0 is falsy, so January 2024, `[2024, 0]`, gives December 2023, `[2023, 11]`.
 */
const before = ([year, month]: Month): Month => (month ? [year, month - 1] : [year - 1, 11]);

function cardPaper(card: CreditCard, entries: CardEntry[], [from, to]: string[], owedBefore: number, owed: number): Paper {
  const currency = card.cardCurrency;
  const balance = (amount: number) => written({ amount: rounded(amount, currency), currency });
  // Fills just one of the two amount columns in a row. `slice(4)` drops the first four characters,
  // so it depends on what `written` puts before the figure.
  const figure = ({ transactionType, amount }: CardEntry, type: CardEntry["transactionType"]) =>
    transactionType === type ? written(amount).slice(4) : "";
  return {
    title: "Credit Card Statement",
    name: `Card statement ${card.creditCard.displayValue.slice(-4)} ${from!.slice(0, 10)} to ${to!.slice(0, 10)}`,
    facts: [
      ["Card holder", card.ownerName],
      ["Card number", card.creditCard.displayValue],
      ["Period", `${dayWritten(from!)} to ${dayWritten(to!)}`],
      ["Opening balance", balance(owedBefore)],
      ["Closing balance", balance(owed)],
    ],
    table: {
      columns: [
        { label: "Date" },
        { label: "Description" },
        { label: "Reference" },
        { label: `Spent (${currency})`, isAmount: true },
        { label: `Paid back (${currency})`, isAmount: true },
      ],
      rows: entries.map((entry) => [
        dayWritten(entry.date),
        entry.description,
        entry.key.transactionReferenceNumber,
        figure(entry, "D"),
        figure(entry, "C"),
      ]),
      empty: "No transactions in this period",
    },
  };
}

/** A document with the entries that were billed in these months, oldest month first. */
export function billedPaper(card: CreditCard, months: Month[]): Paper {
  // The list must not be empty. For January and February 2024, the opening balance is the closing
  // balance of December 2023, and the closing balance is February's.
  const [first, last] = [months[0]!, months.at(-1)!];
  const { toDate, closingBalance } = statementOf(card, ...last);
  return cardPaper(
    card,
    months.flatMap((month) => billedEntries(card, ...month)),
    [statementOf(card, ...first).fromDate, toDate],
    statementOf(card, ...before(first)).closingBalance.amount,
    closingBalance.amount,
  );
}

/** A document with the entries since the last statement. */
export function unbilledPaper(card: CreditCard): Paper {
  const { toDate, closingBalance } = statementOf(card, ...latestStatement(card));
  // `toDate` is one day before the closing, so adding the day again gives the moment from which
  // `unbilledEntries` counts. With a closing on the 15th, `toDate` is the 14th and the period
  // starts on the 15th.
  const next = new Date(new Date(toDate).getTime() + 86_400_000).toISOString();
  return cardPaper(card, unbilledEntries(card), [next, today()], closingBalance.amount, cardBalance(card));
}
