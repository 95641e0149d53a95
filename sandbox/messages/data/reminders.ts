import type { Identifier } from "@/base-models/values";
import { accountsOf } from "../../data/accounts";
import { raise } from "../../data/alerts";
import { dayInWords, later } from "../../data/dates";
import { type User, userNumber, users } from "../../data/users";
import { nextDueDays } from "../../loans/data/loans";
import { daily, today } from "../../server/clock";
import { stored } from "../../server/state";
import { mailersOf } from "./mailers";

interface Reminder {
  /** Distinguishes it from the user's other reminders. */
  key: string;
  alertId: string;
  values: Record<string, string>;
  accountId?: Identifier;
}

/** Reminders of what is due within a week, and of new mailers. */
function remindersFor(user: User): Reminder[] {
  const due = accountsOf(user).flatMap((account) => {
    const day = account.type === "LON" ? nextDueDays(account)[0] : account.type === "TRD" && account.maturityDate;
    if (account.status !== "ACTIVE" || !day || day.slice(0, 10) < today() || day.slice(0, 10) > later(today(), { days: 7 })) return [];
    const { id: accountId } = account;
    const values = { account: accountId.displayValue, date: dayInWords(day) };
    return { key: `${accountId.value} ${day.slice(0, 10)}`, alertId: account.type === "LON" ? "LN_DUE" : "TD_MATURITY", values, accountId };
  });
  const news = mailersOf(user).map(({ mapId, mailerUserMapDTO: { subject } }) => ({ key: mapId, alertId: "PI_NEWS", values: { subject } }));
  return [...due, ...news];
}

const keyOf = (user: User, { key }: Reminder) => `${userNumber(user)} ${key}`;

/** Reminders that have been sent, so that none is sent twice. Whatever was due when the sandbox started counts as sent. */
const reminded = stored(() => new Set(users.flatMap((user) => remindersFor(user).map((reminder) => keyOf(user, reminder)))));

export function remind(user: User): void {
  for (const reminder of remindersFor(user)) {
    const key = keyOf(user, reminder);
    if (!reminded.has(key) && raise(user, reminder.alertId, reminder.values, { accountId: reminder.accountId })) reminded.add(key);
  }
}

daily(() => users.forEach(remind));
