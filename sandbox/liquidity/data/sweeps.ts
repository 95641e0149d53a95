/*
 * Runs the sweeps of the structures, logs them and lists those to come. The daily job takes the
 * structures that run today, and execute takes a single one regardless of its schedule; both go
 * through links for the order and sweepOne for each link. sweepOne gets the amount from dueOf,
 * books it with move and adds an entry to sweeps, even if the balance was too low. upcoming
 * applies the same rules to later days without moving money.
 */
import { rounded } from "@/base-models/money";
import { type SentLiquidityStructure, type StructuredAccount, type Sweep, sweepInstructionOf } from "@/records/liquidity";
import { day, earlierOf } from "../../data/dates";
import { priceOf } from "../../data/forex";
import { ledger } from "../../data/ledger";
import { parties } from "../../data/parties";
import { daily, now, today } from "../../server/clock";
import { digits } from "../../server/digits";
import { seed, stored } from "../../server/state";
import { dueOf, frequencies, instructionTypes } from "./instructions";
import { liquidityAccount, move } from "./liquidity-accounts";
import { accountNumberOf, statusOf, structures } from "./structures";

/**
 * The child is the account that pays and the parent the one that receives, whatever their places
 * in the structure. In a reverse sweep, the upper account is therefore the child.
 */
interface Logged extends Sweep {
  customerId: string;
  /**
   * In the currency of the child account. Multiplied by fxRate, it gives the amount in the
   * parent's currency.
   */
  sweepAmount: number;
  fxRate: number;
}

/** Sweeps that have moved money or have failed. The newest comes last. */
export const sweeps = stored((): Logged[] => []);

/** Alerts about a party's structures. */
export const notices = stored((): { customerId: string; timeStamp: string; alertMessage: string }[] =>
  (
    [
      [-140, "Structure Last season was created."],
      [-95, "Structure Group pool was created."],
      [-41, "Structure Last season expires in ten days."],
      [-30, "Structure Last season has expired."],
      [-12, "The balance of account xxxx0047 is below zero."],
      [-4, "Structure Payroll funding was paused."],
    ] as const
  ).map(([at, alertMessage]) => ({ customerId: parties.company.id.value, timeStamp: day(at), alertMessage })),
);

export const notice = (customerId: string, alertMessage: string): void =>
  void notices.push({ customerId, timeStamp: now().toISOString(), alertMessage });

/**
 * Builds the log entry for money going from one account to another, with an amount of zero that
 * callers replace when they know it. The type is S if the account that carries the instruction
 * pays, otherwise R. Both accounts must belong to the structure's customer.
 */
function entryOf({ desc, customerId }: SentLiquidityStructure, account: StructuredAccount, from: string, to: string): Logged {
  const [source, destination] = [from, to].map((number) => liquidityAccount(customerId!, number).accountDetails.accountKey);
  return {
    customerId: customerId!,
    paymentInititatedTimestamp: now().toISOString(),
    sweepAmount: 0,
    childAccountNo: source!.accountNo,
    childAccountCcy: source!.ccyId,
    parentAccountNo: destination!.accountNo,
    parentAccountCcy: destination!.ccyId,
    fxRate: priceOf(source!.ccyId, destination!.ccyId),
    structureDescription: desc!,
    instructionDescription: instructionTypes[sweepInstructionOf(account)?.instructionType ?? ""]?.description ?? "",
    sweepType: from === accountNumberOf(account) ? "S" : "R",
  };
}

/**
 * Moves money between an account and the one above it, as the account's instruction requires. Does nothing if that isn't one of these
 * directions.
 */
function sweepOne(structure: SentLiquidityStructure, account: StructuredAccount, directions: readonly Sweep["sweepType"][]): void {
  const number = accountNumberOf(account);
  const above = account.parentAccountKey!.accountNo.value;
  // The balance is read anew for each link, as sweeps further down may just have changed it.
  const { accountKey, availableBalance } = liquidityAccount(structure.customerId!, number).accountDetails;
  const due = dueOf(account, availableBalance!.amount, accountKey.ccyId);
  // The sign of the amount sets the direction: above zero, the account pays the one above it;
  // below zero, it's the other way round. The entry is built before the check because its
  // sweepType tells whether this direction is wanted.
  const entry = due > 0 ? entryOf(structure, account, number, above) : entryOf(structure, account, above, number);
  if (!due || !directions.includes(entry.sweepType)) return;
  // The amount of a reverse sweep is calculated in the currency of the account that lacks it.
  entry.sweepAmount = due > 0 ? due : rounded(-due / entry.fxRate, entry.childAccountCcy);
  const source = liquidityAccount(structure.customerId!, entry.childAccountNo.value).accountDetails;
  // A balance that is too low doesn't throw. The entry is logged with its message, the customer
  // gets a notice, and the remaining links still run.
  if (source.availableBalance!.amount < entry.sweepAmount) {
    entry.exceptionMessage = "The balance is too low.";
    notice(entry.customerId, `Structure ${structure.desc} couldn't sweep account ${entry.childAccountNo.displayValue}.`);
  } else {
    move(entry.childAccountNo.value, -entry.sweepAmount, `Sweep, ${structure.desc}`);
    // The money arrives converted. If an account lacks 1,000 and the rate is 0.8, the one above it
    // pays 1,000 / 0.8 = 1,250, and 1,250 × 0.8 = 1,000 arrives.
    move(entry.parentAccountNo.value, rounded(entry.sweepAmount * entry.fxRate, entry.parentAccountCcy), `Sweep, ${structure.desc}`);
  }
  sweeps.push(entry);
}

const depthOf = (account: StructuredAccount, all: readonly StructuredAccount[]): number => {
  // The top account has depth 0. In Last season, 100300009003 has 1 and 88100021 has 2, so the
  // latter is swept first. This recursion needs a structure without circles, which faultOf checks.
  const parent = all.find((other) => accountNumberOf(other) === account.parentAccountKey?.accountNo.value);
  return parent ? 1 + depthOf(parent, all) : 0;
};

/** The links that move money, the lowest first. So money that comes from below can move further up. */
const links = ({ accountlst }: SentLiquidityStructure) =>
  accountlst
    .filter(({ cashCCMethod, parentAccountKey }) => cashCCMethod === "Sweep" && parentAccountKey)
    .toSorted((one, other) => depthOf(other, accountlst) - depthOf(one, accountlst));

/**
 * Looks at neither status, dates nor frequencies and allows both directions, so callers decide
 * whether the structure may run.
 */
export function execute(structure: SentLiquidityStructure): void {
  for (const account of links(structure)) sweepOne(structure, account, ["S", "R"]);
}

/** The directions in which a link runs on a day. */
function dueOn(account: StructuredAccount, date: string): Sweep["sweepType"][] {
  // A link with the frequencies ["3", "3"] gives S and R on the last day of a month and nothing on
  // other days. sweepOne then uses whichever fits the sign of the amount. The date is read as
  // midnight UTC, which suits the UTC days in isOn.
  const entries = sweepInstructionOf(account)?.frequencyList.frequencyList ?? [];
  return entries
    .filter(({ frequencyKeyDTO }) => frequencies[frequencyKeyDTO.frequencyId ?? ""]?.isOn(new Date(date)))
    .map(({ statusFlag }) => (statusFlag ? "R" : "S"));
}

/**
 * The first and the last day are both included. statusOf judges by today, so the end date has to
 * be compared with the given date as well; otherwise, upcoming would list sweeps after the
 * structure's end.
 */
const runsOn = (structure: SentLiquidityStructure, date: string) =>
  statusOf(structure) === "Resumed" && structure.effDate! <= date && !(structure.endDate && structure.endDate < date);

daily(() => {
  for (const structure of structures.filter((one) => runsOn(one, today())))
    for (const account of links(structure)) sweepOne(structure, account, dueOn(account, today()));
  // Goes through all structures, so paused ones get their notices too. Each notice is tied to one
  // exact date and isn't repeated on the following days.
  for (const { endDate, customerId, desc } of structures) {
    if (endDate === today()) notice(customerId!, `Structure ${desc} has expired.`);
    if (endDate === day(10).slice(0, 10)) notice(customerId!, `Structure ${desc} expires in ten days.`);
  }
});

/** The sweeps that will run in a period if nothing changes. Their amounts aren't known yet. */
export function upcoming(customerId: string, from: string, to: string): Logged[] {
  const found: Logged[] = [];
  const own = structures.filter((structure) => structure.customerId === customerId);
  // Looks at most 366 days ahead, however late the requested end is.
  const last = earlierOf(to, day(366).slice(0, 10));
  // Days before today are skipped. The date is moved on in place and in UTC, so changes to summer
  // time can't skip or repeat a day.
  for (let at = new Date(from < today() ? today() : from); at.toISOString().slice(0, 10) <= last; at.setUTCDate(at.getUTCDate() + 1)) {
    const date = at.toISOString().slice(0, 10);
    for (const structure of own.filter((one) => runsOn(one, date)))
      for (const account of links(structure))
        for (const direction of dueOn(account, date)) {
          // The forward direction, from the account to the one above it. It's swapped for a
          // reverse sweep.
          const pair = [accountNumberOf(account), account.parentAccountKey!.accountNo.value] as [string, string];
          const [source, destination] = direction === "S" ? pair : [pair[1], pair[0]];
          // Replaces the current time with 18:00 on that day, the hour in the cron expressions.
          found.push({ ...entryOf(structure, account, source, destination), paymentInititatedTimestamp: `${date}T18:00:00.000Z` });
        }
  }
  return found;
}

/** Past sweeps of the sample structures. The ones for payroll match entries in the statements of both accounts. */
seed(() => {
  // Relies on the order of the sample structures: Payroll funding comes first and Collections
  // abroad second, each with its link at index 1.
  const [payroll, abroad] = structures as [SentLiquidityStructure, SentLiquidityStructure];
  const since = day(-160);
  // Amounts and dates are taken from the ledger, so the log agrees with the statements.
  const past = ledger
    .filter(({ key, description, date }) => key.accountId === "100300009002" && description === "From operations" && date > since)
    .map(({ date, amount }) => ({
      ...entryOf(payroll, payroll.accountlst[1]!, "100300009001", "100300009002"),
      paymentInititatedTimestamp: date,
      sweepAmount: amount.amount,
    }));
  // The sweeps lie 3, 28, 53, 78, 103 and 128 days back, newest first. The fifth, of 6,000, is the
  // one that failed.
  const collected = [14_000, 9_000, 21_000, 17_000, 6_000, 12_000].map((sweepAmount, at) => ({
    ...entryOf(abroad, abroad.accountlst[1]!, "88200034", "88100021"),
    paymentInititatedTimestamp: day(-25 * at - 3),
    sweepAmount,
    exceptionMessage: at === 4 ? "The other bank didn't answer." : undefined,
  }));
  // Sorted by time because the log keeps its newest entry last, as it does when sweepOne adds to
  // it.
  sweeps.push(...[...past, ...collected].toSorted((a, b) => a.paymentInititatedTimestamp.localeCompare(b.paymentInititatedTimestamp)));
});

export const newStructureId = (): string => `LMS${digits(6)}`;
