/*
 * Lets customers submit the details of cheques they have issued, and simulates what happens when
 * these are presented. A submitted record holds the details, while the leaf in the cheque book
 * holds the status, so outcomes are read from the leaf whenever a record is returned. Submitting
 * presents a cheque at once, which can only return it. The daily run presents the submitted
 * cheques again and pays those that are due and covered.
 */
import type { ChequeRecord } from "@/records/cheques";
import { accountOf, accounts, accountsOf } from "../data/accounts";
import { raiseOn } from "../data/alerts";
import { suffices } from "../data/cover";
import { day } from "../data/dates";
import { pay } from "../data/ledger";
import type { User } from "../data/users";
import { daily, today } from "../server/clock";
import { digits } from "../server/digits";
import { discard, findOrRefuse, where } from "../server/records";
import { refuse } from "../server/refusal";
import { get, post, put, remove, task } from "../server/resource";
import type { Shaped } from "../server/shape";
import { stored } from "../server/state";
import { type Cheque, cheques } from "./data/cheques";

/**
 * Submitting and modifying take the same fields, so a modification has to send the whole cheque
 * again.
 */
const takes = { accountId: "id", chequeNumber: "text", chequeDate: "date", amount: "amount", payeeName: "text", micrCode: "text" } as const;

const submitted = stored((): ChequeRecord[] => []);

/**
 * The number alone isn't enough: it begins with the last four digits of the account, so accounts
 * that share these digits have the same numbers, e.g. 412101.
 */
const leafOf = ({ accountId: { value }, chequeNumber }: Shaped<typeof takes>) =>
  cheques.find((cheque) => cheque.accountId.value === value && cheque.chequeNumber === chequeNumber);

/**
 * A record belongs to whoever has its account. The accounts are looked up at each call, not stored
 * with the record.
 */
const submittedBy = (user: User) =>
  submitted.filter(({ accountId }) => accountsOf(user, "CSA").some(({ id }) => id.value === accountId.value));

/** The status of a submitted cheque that has been paid, returned or stopped. */
const outcomes: Partial<Record<Cheque["status"], Pick<ChequeRecord, "statusCode" | "statusDescription">>> = {
  U: { statusCode: "01", statusDescription: "Paid" },
  R: { statusCode: "02", statusDescription: "Returned" },
  S: { statusCode: "03", statusDescription: "Stopped" },
};

/**
 * An unused or unknown leaf has no outcome, so the record keeps its own status, "Accepted". With a
 * leaf of status U, "01" and "Paid" replace it. The result is a copy, and the stored record stays
 * as it is.
 */
const toCheque = (cheque: ChequeRecord): ChequeRecord => ({ ...cheque, ...outcomes[leafOf(cheque)?.status ?? "N"] });

/** Refuses a cheque unless it's an unused one of the user's own accounts. */
function checked(user: User, cheque: Shaped<typeof takes>): Shaped<typeof takes> {
  // Called for its refusals: the account must be a current or savings account in the cheque's
  // currency.
  accountOf(user, cheque.accountId.value, "CSA", cheque.amount.currency);
  // Refuses unknown numbers as well, since a missing leaf has no status.
  if (leafOf(cheque)?.status !== "N") refuse("PERN_CPP_0001", "This cheque can't be submitted. Please check its number.");
  return cheque;
}

/**
 * Simulates that the payee presents a cheque as soon as it's due. If the account lacks the money, the cheque is returned at once. Otherwise
 * it's paid at the end of the day.
 */
function present(cheque: Shaped<typeof takes>, isDayEnding = false): void {
  const { amount, chequeDate, chequeNumber: number, accountId, payeeName } = cheque;
  const leaf = leafOf(cheque);
  // Makes repeated calls harmless: a leaf that's paid, returned or stopped is left alone, and a
  // cheque with a later date waits for a later run.
  if (leaf?.status !== "N" || chequeDate.slice(0, 10) > today()) return;
  const account = findOrRefuse(accounts, accountId.value);
  if (!suffices(account, amount.amount)) {
    // The new status also keeps the next daily run from trying this cheque again.
    Object.assign(leaf, { status: "R", reason: "Insufficient funds", amount, date: day(0) });
    raiseOn(account, "CH_CHEQUE", { number });
  } else if (isDayEnding) {
    // Only the daily run gets here. Until then a covered cheque stays unused, which is what allows
    // the customer to modify it.
    Object.assign(leaf, { status: "U", amount, date: day(0) });
    pay(account, amount, `Cheque ${number} to ${payeeName}`);
  }
}

daily(() => {
  for (const cheque of submitted) present(cheque, true);
});

export default task("CH_N_CPP", "Submit Cheque", [
  get("cz/v1/cpps/cheques", ({ user, query }) => ({
    cheques: where(submittedBy(user).map(toCheque), query, {
      fromDate: ({ chequeDate }, from) => chequeDate >= from,
      toDate: ({ chequeDate }, to) => chequeDate <= to,
    }),
  })),
  get("cz/v1/cpps/cheques/{urn}", ({ user, urn }) => ({ cheque: toCheque(findOrRefuse(submittedBy(user), urn, "urn")) })),
  post("cz/v1/cpps/cheques", takes, ({ user, body }) => {
    // Records stay after payment or return, so they count here, too. Deleting a record lifts this
    // refusal.
    if (submitted.some(({ accountId, chequeNumber }) => accountId.value === body.accountId.value && chequeNumber === body.chequeNumber))
      refuse("PERN_CPP_0002", "This cheque has already been submitted.");
    // The cheque is checked while the record is being built, so a refused one is never added.
    const cheque = {
      ...checked(user, body),
      urn: digits(10),
      requestId: digits(5),
      requestType: "Submit",
      statusCode: "00",
      statusDescription: "Accepted",
    };
    submitted.push(cheque);
    // Changes the leaf, not the record. A return shows when the record is next read through
    // toCheque.
    present(body);
    return { cheque };
  }),
  put("cz/v1/cpps/cheques/{urn}", takes, ({ user, urn, body }) => ({
    cheque: Object.assign(findOrRefuse(submittedBy(user), urn, "urn"), checked(user, body), { requestType: "Modify" }),
  })),
  {
    ...remove("cz/v1/cpps/cheques/{urn}", ({ user, urn }) => discard(submitted, findOrRefuse(submittedBy(user), urn, "urn").urn, "urn")),
    // A cheque names a payee but no account to credit, so the payee's name is given instead.
    lists({ user, urn }) {
      const { accountId, amount, payeeName } = findOrRefuse(submittedBy(user), urn, "urn");
      return { accountId, amount, creditAccountName: payeeName };
    },
  },
]);
