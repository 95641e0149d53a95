/*
 * Gives customers the billing side of a credit card: billed and unbilled entries, closed
 * statements, their download, and the e-mail preference for statements. Each handler resolves the
 * card with `creditCardOf`, which refuses a key that isn't among the user's own cards. The card
 * ledger supplies the entries and balances, and `billedPaper` and `unbilledPaper` turn them into a
 * document when one is asked for.
 */
import type { CreditCard } from "../data/cards";
import { paper } from "../server/paper";
import { refuse } from "../server/refusal";
import { get, put, task } from "../server/resource";
import { oneOf } from "../server/shape";
import { creditCardOf } from "./credit-cards";
import { billedEntries, latestStatement, sentByMail, statementOf, unbilledEntries } from "./data/card-ledger";
import { billedPaper, unbilledPaper } from "./data/card-statement";

/** The year and month in a query. Without them, those of the last statement. */
function period(card: CreditCard, query: URLSearchParams): [year: number, month: number] {
  // Both values are still strings in the test below, so month "0" (January) counts as given.
  // Converted to numbers first, January would fall back to the last statement.
  const [year, month] = ["statementYear", "statementMonth"].map((name) => query.get(name));
  return year && month ? [Number(year), Number(month)] : latestStatement(card);
}

/** The closed statements of a year, newest first, or only that of one month (`0` to `11`). Empty ones are left out. */
function statementsOf(card: CreditCard, year: number, month: string) {
  const [lastYear, lastMonth] = latestStatement(card);
  // If the last statement is that of May 2024 (`[2024, 4]`), 2024 gives months 0 to 4, 2023 gives
  // all twelve and 2025 gives none.
  const isClosed = (at: number) => year < lastYear || (year === lastYear && at <= lastMonth);
  return [11, 10, 9, 8, 7, 6, 5, 4, 3, 2, 1, 0]
    .filter((at) => isClosed(at) && (month === "all" || Number(month) === at))
    .map((at) => ({ ...statementOf(card, year, at), transactions: billedEntries(card, year, at).length }))
    .filter(({ transactions, closingBalance }) => transactions || closingBalance.amount);
}

const base = "accounts/cards/credit/{creditCardId}" as const;

export default [
  get(`${base}/statements/transactions?type=BILLED`, ({ user, creditCardId, query }) => {
    const card = creditCardOf(user, creditCardId);
    const month = period(card, query);
    // `reverse` works in place, but on the new array from `billedEntries`, so the ledger keeps its
    // order.
    return query.has("media") ? paper(billedPaper(card, [month])) : { transactions: billedEntries(card, ...month).reverse() };
  }),
  get(`${base}/statements/transactions?type=UNBILLED`, ({ user, creditCardId, query }) => {
    const card = creditCardOf(user, creditCardId);
    return query.has("media") ? paper(unbilledPaper(card)) : { transactions: unbilledEntries(card).reverse() };
  }),
  get(`${base}/statements`, ({ user, creditCardId, query }) => ({
    statementDetails: statementsOf(
      creditCardOf(user, creditCardId),
      Number(query.get("statementYear")),
      query.get("statementMonth") || "all",
    ),
  })),
  get(`${base}/statements/download`, ({ user, creditCardId, query }) => {
    const card = creditCardOf(user, creditCardId);
    const [year, month] = [Number(query.get("statementYear")), query.get("statementMonth") || "all"];
    // `toDate` is the day before the closing day, so it lies in the statement's own month as long
    // as no card closes on the 1st.
    const months = statementsOf(card, year, month).map(({ toDate }) => new Date(toDate).getMonth());
    // `billedPaper` reads the first and last month of its list, so an empty list has to stop here.
    if (!months.length) refuse("PERN_CCD_0030", "There is no statement for this period.", 404);
    return paper(
      billedPaper(
        card,
        months.toReversed().map((at) => [year, at]),
      ),
    );
  }),
  get(`${base}/preferences/eStatement`, ({ user, creditCardId }) => {
    const { creditCard, billId } = creditCardOf(user, creditCardId);
    return { status: sentByMail.has(billId) ? "S" : "U", primaryEmailId: user.party.personalDetails.email, creditCard };
  }),
  task(
    "CC_N_CUEP",
    "Credit Card E-Statement",
    put(
      `${base}/preferences/eStatement`,
      {
        primaryEmailId: "text",
        frequency: oneOf("MNT"),
        dayOfMonth: "number",
        "month?": "number",
        "daysOfWeek?": "any",
        status: oneOf("SUBSCRIBED", "UNSUBSCRIBED"),
      },
      ({ user, creditCardId, body }) => {
        const { billId } = creditCardOf(user, creditCardId);
        if (body.primaryEmailId !== user.party.personalDetails.email)
          refuse("PERN_CCD_0031", "We send statements to the address we have on record.");
        // Kept by bill, so cards that share a `billId` share the preference. Repeating a choice
        // changes nothing.
        if (body.status === "SUBSCRIBED") sentByMail.add(billId);
        else sentByMail.delete(billId);
      },
    ),
  ),
];
