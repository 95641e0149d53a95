import { rounded } from "@/base-models/money";
import type { Account } from "../../data/accounts";
import { branches } from "../../data/branches";
import { type Entry, ledger } from "../../data/ledger";
import { numberOf, parties } from "../../data/parties";
import { now, today } from "../../server/clock";
import type { Paper } from "../../server/paper";
import { where } from "../../server/records";
import { dayWritten, written } from "../../server/sheet";

/** The first month of each period, and the month after its last one. January is 0. */
const periods: Record<string, (month: number) => [from: number, to: number]> = {
  CPR: (month) => [month, month + 1],
  L1M: (month) => [month - 1, month],
  LQT: (month) => [month - (month % 3) - 3, month - (month % 3)],
};

/**
 * The first day of a period, and the day after its end. Undefined if the code doesn't stand for a period, e.g. if the user chooses the
 * dates.
 */
export function spanOf(code: string): [from: string, to: string] | undefined {
  const present = now();
  const months = periods[code]?.(present.getMonth());
  return months?.map((month) => new Date(present.getFullYear(), month, 1).toISOString()) as [string, string] | undefined;
}

function inPeriod({ date }: Entry, code: string): boolean {
  const [from, to] = spanOf(code) ?? [];
  return !from || (date >= from && date < to!);
}

const ofAccount = ({ id }: Account) => ledger.filter(({ key }) => key.accountId === id.value);

/** An account's entries that match a query, the newest first. */
export function entriesOf(account: Account, query: URLSearchParams): Entry[] {
  const found = where(ofAccount(account).reverse(), query, {
    searchBy: inPeriod,
    fromDate: ({ date }, from) => date.slice(0, 10) >= from.slice(0, 10),
    toDate: ({ date }, to) => date.slice(0, 10) <= to.slice(0, 10),
    transactionType: ({ transactionType }, wanted) => wanted === "A" || transactionType === wanted,
  });
  return found.slice(0, Number(query.get("noOfTransactions") || found.length));
}

/** The first and last day of a statement: the requested ones, else from its first entry to today. */
function daysOf(items: Entry[], query: URLSearchParams): [from: string, to: string] {
  const [first, next] = spanOf(query.get("searchBy") ?? "") ?? [];
  const from = first ?? (query.get("fromDate") || items.at(-1)?.date) ?? today();
  const to = next ? new Date(new Date(next).getTime() - 1).toISOString() : query.get("toDate") || today();
  const [last = ""] = [to.slice(0, 10), today()].sort();
  return [from.slice(0, 10), last];
}

const signed = ({ transactionType, amount }: Entry) => (transactionType === "D" ? -amount.amount : amount.amount);

/** An account's statement as a document, with the opening and closing balances. The oldest entry comes first. */
export function statementOf(account: Account, items: Entry[], query: URLSearchParams): Paper {
  const { id, partyId, partyName, currencyCode: currency, productDTO } = account;
  const [from, to] = daysOf(items, query);
  const all = ofAccount(account);
  const first = items.at(-1);
  // A statement of the latest transactions may begin in the middle of a day.
  const begin = query.get("noOfTransactions") && first ? all.indexOf(first) : all.findIndex(({ date }) => date.slice(0, 10) >= from);
  const before = begin < 0 ? all.at(-1)?.runningBalance.amount : all[begin]!.runningBalance.amount - signed(all[begin]!);
  const after = all.findLast(({ date }) => date.slice(0, 10) <= to)?.runningBalance.amount ?? before;
  const balance = (amount = 0) => written({ amount: rounded(amount, currency), currency });
  const holder = Object.values(parties).find((party) => party.id.value === partyId.value);
  const { line1, line2, city, zipCode } = holder?.addresses[0]?.postalAddress ?? {};
  const branch = branches.find((one) => one.id === numberOf(id).slice(0, 4));
  const figure = (entry: Entry, type: Entry["transactionType"]) => (entry.transactionType === type ? written(entry.amount).slice(4) : "");
  return {
    title: "Account Statement",
    name: `Statement ${numberOf(id).slice(-4)} ${from} to ${to}`,
    facts: [
      ["Account holder", partyName],
      ["Address", [line1, line2, city, zipCode].filter(Boolean).join(", ")],
      ["Account number", id.value],
      ["Account", productDTO.name],
      ["Branch", branch?.branchName],
      ["Period", `${dayWritten(from)} to ${dayWritten(to)}`],
      ["Shown", { C: "Credits only", D: "Debits only" }[query.get("transactionType") ?? ""]],
      ["Opening balance", balance(before)],
      ["Closing balance", balance(after)],
    ],
    table: {
      columns: [
        { label: "Date" },
        { label: "Description" },
        { label: "Reference" },
        { label: `Debit (${currency})`, isAmount: true },
        { label: `Credit (${currency})`, isAmount: true },
        { label: `Balance (${currency})`, isAmount: true },
      ],
      rows: items
        .toReversed()
        .map((entry) => [
          dayWritten(entry.date),
          entry.description,
          entry.key.transactionReferenceNumber,
          figure(entry, "D"),
          figure(entry, "C"),
          written(entry.runningBalance).slice(4),
        ]),
      empty: "No transactions in this period",
    },
  };
}
