/*
 * Checks and stores the limits that users set for themselves, or that staff set for them, by touch
 * point and transaction. keepOwn tests all linkages against the bank's packages before it stores
 * the first, so its refusals come before its own changes. A customer's new linkage ends the
 * earlier ones on its first day, while figures from staff go through revised and land in both
 * ownPackages and ceilings. replaceOwn keeps the linkages that are sent unchanged and hands the
 * rest to keepOwn. Stored packages are modified in place, and a day of expiry no longer belongs to
 * its period.
 */
import { isDeepStrictEqual } from "node:util";
import { dayInWords } from "../../data/dates";
import type { User } from "../../data/users";
import { lean } from "../../server/lean";
import { refuse, say } from "../../server/refusal";
import { listOf, oneOf, type Shaped } from "../../server/shape";
import { allowedTo, ceilings } from "./ceilings";
import { assignedTo, firstDay, isInForce, type LimitPackage, type Linkage, ownPackages } from "./limit-packages";
import type { BoundLimit } from "./limits";

/** The fields of a user's own limits. If a figure is missing, the bank's applies. */
export const ownPackage = {
  "key?": "record",
  "description?": "text",
  "assignableToList?": "any",
  currency: "text",
  accessPointGroupType: oneOf("SINGLE", "GROUP", "GLOBAL"),
  accessPointValue: "text",
  targetLimitLinkages: listOf({
    target: { value: "text", "name?": "text", type: { id: oneOf("TASK", "TASK_GROUP"), "name?": "text" } },
    effectiveDate: "date",
    "expiryDate?": "date",
    limits: listOf({
      limitType: oneOf("TXN", "PER"),
      "periodicity?": oneOf("DAILY", "MONTHLY"),
      "amountRange?": { "minTransaction?": "amount", "maxTransaction?": "amount" },
      "maxAmount?": "amount",
      "maxCount?": "number",
    }),
  }),
} as const;

type Sent = Shaped<typeof ownPackage>;

const isSameTarget = (a: Pick<Linkage, "target">) => (b: Pick<Linkage, "target">) =>
  a.target.value === b.target.value && a.target.type.id === b.target.type.id;

/** Refuses figures that are beyond the bank's limits. */
function check(assigned: BoundLimit[], sent: Sent["targetLimitLinkages"][number]["limits"]): void {
  for (const { limitType, periodicity, maxAmount, maxCount, amountRange } of sent) {
    const bank = assigned.find((limit) => limit.limitType === limitType && limit.periodicity === periodicity);
    if (!bank) refuse("PERN_LIM_0050", "The bank hasn't set a limit of this type.");
    // A figure that the bank's limit lacks counts as 0, so any positive amount or count for it is
    // refused. Figures that weren't sent pass: a missing maximum counts as 0, a missing minimum as
    // infinity.
    const beyond =
      (maxAmount?.amount ?? 0) > (bank.maxAmount?.amount ?? 0) ||
      (maxCount ?? 0) > (bank.maxCount ?? 0) ||
      (amountRange?.maxTransaction?.amount ?? 0) > (bank.amountRange?.maxTransaction?.amount ?? 0) ||
      (amountRange?.minTransaction?.amount ?? Number.POSITIVE_INFINITY) < (bank.amountRange?.minTransaction?.amount ?? 0);
    if (beyond) refuse("PERN_LIM_0051", "This exceeds the bank's limit.");
    // The bank's figure fills in for a missing end of the range. With a bank range of 1 to
    // 1,000,000, a lone minimum of 2,000,000 passes the test above but is refused here.
    const least = amountRange?.minTransaction ?? bank.amountRange?.minTransaction;
    const most = amountRange?.maxTransaction ?? bank.amountRange?.maxTransaction;
    if (least && most && least.amount > most.amount) refuse("PERN_LIM_0023", "Minimum amount should be lesser than the maximum amount.");
  }
}

const dayBefore = (a: string, b: string) => a.slice(0, 10) < b.slice(0, 10);

/**
 * Limits for one transaction have no periodicity on either side and so match each other, while
 * daily and monthly totals stay apart.
 */
const isSameKind = (a: BoundLimit) => (b: BoundLimit) => a.limitType === b.limitType && a.periodicity === b.periodicity;

/** Replaces the figures that were revised. All others stay the same. */
function withFigures(limits: BoundLimit[], revised: BoundLimit[]): BoundLimit[] {
  const filled = revised.map((limit) => {
    // The held limit is the base and the figures sent go over it. A held total of 5,000 with 5
    // transactions, revised by a count of 3, becomes 5,000 with 3. The range is merged separately,
    // so that sending one end keeps the other.
    const { amountRange, ...known } = limits.find(isSameKind(limit)) ?? limit;
    const figures = Object.fromEntries(Object.entries(limit).filter(([, value]) => value != null));
    return { ...known, ...figures, ...(amountRange && { amountRange: { ...amountRange, ...limit.amountRange } }) } as BoundLimit;
  });
  return [...limits.filter((limit) => !revised.some(isSameKind(limit))), ...filled];
}

/**
 * The earliest of the given days, or undefined if none is given, which stands for an open end.
 */
const before = (...days: (string | undefined)[]) => days.filter((day) => day !== undefined).sort()[0];

/**
 * A user's own limits for a transaction, after staff have revised some figures for a period. The user's other figures stay the same, and
 * all of them apply again after the period.
 */
function revised(held: Linkage[], sent: Linkage): Linkage[] {
  // Each held linkage is split into the part before the period, the part within it and the part
  // after. If one runs from day 1 without an end and staff send days 10 to 20, the result is the
  // held figures for 1 to 10, the merged ones for 10 to 20 and the held ones again from 20.
  const { effectiveDate: from, expiryDate: to } = sent;
  const pieces: Linkage[] = [];
  // Pieces that would end on or before their first day are dropped, so the calls below needn't
  // test whether a part exists.
  const add = (linkage: Linkage, begin: string, end?: string) =>
    void ((!end || dayBefore(begin, end)) && pieces.push({ ...linkage, effectiveDate: begin, expiryDate: end }));
  // The day up to which the period already has pieces. It relies on the held linkages being sorted
  // by first day.
  let covered = from;
  for (const one of held.toSorted((a, b) => a.effectiveDate.localeCompare(b.effectiveDate))) {
    const begin = dayBefore(one.effectiveDate, from) ? from : one.effectiveDate;
    const end = before(one.expiryDate, to);
    add(one, one.effectiveDate, before(one.expiryDate, from));
    if ((!end || dayBefore(begin, end)) && (!to || dayBefore(begin, to))) {
      // Fills a gap in which the user had no limits with the figures sent alone. For days 10 to 20
      // and a held linkage from day 15, that's 10 to 15.
      add(sent, covered, begin);
      add({ ...one, limits: withFigures(one.limits, sent.limits) }, begin, end);
      // Without an end, nothing of the period is left, and the far date keeps the last step from
      // adding another piece.
      covered = end ?? "9999-12-31";
    }
    if (to) add(one, dayBefore(one.effectiveDate, to) ? to : one.effectiveDate, one.expiryDate);
  }
  if (dayBefore(covered, to ?? "9999-12-31")) add(sent, covered, to);
  return pieces;
}

const isAt = (sent: Sent) => (one: LimitPackage) =>
  one.accessPointGroupType === sent.accessPointGroupType && one.accessPointValue === sent.accessPointValue;

/** The entry for the request's touch point among a user's packages. It's added if there is none. */
function keptAt(packages: Map<string, LimitPackage[]>, { userName }: User, sent: Sent): LimitPackage {
  const held = packages.get(userName) ?? [];
  const found = held.find(isAt(sent));
  if (found) return found;
  const made = {
    ...sent,
    key: { id: `${userName}-${sent.accessPointValue}` },
    description: "",
    assignableToList: [],
    targetLimitLinkages: [],
  };
  // The entry starts without linkages, and callers fill the returned object itself, which is the
  // one in the map.
  packages.set(userName, [...held, made]);
  return made;
}

/**
 * Saves a user's own limits. New limits for a transaction replace the previous ones from their first day on.
 * Staff only revise the figures that they send. The user can still choose lower figures than theirs, but not higher ones.
 */
export function keepOwn(user: User, sent: Sent, byStaff = false): LimitPackage {
  // Staff are measured against the bank's packages alone, so they can raise a ceiling that was set
  // earlier. Customers are measured against figures already lowered by ceilings.
  const assigned = (byStaff ? assignedTo(user) : allowedTo(user)).filter(isAt(sent));
  for (const linkage of sent.targetLimitLinkages) {
    const bank = assigned.flatMap((one) => one.targetLimitLinkages).filter((one) => isInForce(one) && isSameTarget(linkage)(one));
    if (!bank.length) refuse("PERN_LIM_0052", "The bank hasn't set limits for this transaction here.");
    check(
      bank.flatMap(({ limits }) => limits),
      linkage.limits,
    );
    if (dayBefore(linkage.effectiveDate, firstDay()))
      refuse("PERN_LIM_0036", say`A change of limits applies from ${dayInWords(firstDay())}.`);
  }
  const kept = keptAt(ownPackages, user, sent);
  for (const { limits, ...rest } of sent.targetLimitLinkages as unknown as Linkage[]) {
    if (byStaff) {
      const isOther = (one: Linkage) => !isSameTarget(rest)(one);
      // The own limits and the ceiling are revised separately, as each may hold different figures
      // for other kinds of limits. The ceiling is what later stops the user from going higher,
      // through allowedTo.
      for (const one of [kept, keptAt(ceilings, user, sent)]) {
        const held = one.targetLimitLinkages.filter(isSameTarget(rest));
        one.targetLimitLinkages = [...one.targetLimitLinkages.filter(isOther), ...revised(held, { ...rest, limits })];
      }
      continue;
    }
    // Kinds of limits that weren't sent stay the same.
    const until = kept.targetLimitLinkages.findLast((one) => isSameTarget(rest)(one) && isInForce(one, rest.effectiveDate))?.limits ?? [];
    const linkage = {
      ...rest,
      limits: [...until.filter((one) => !limits.some(({ limitType }) => limitType === one.limitType)), ...limits],
    };
    // Linkages for the same target that begin on or after the new first day are dropped. With held
    // ones from day 1 and day 30, a new one from day 10 removes the second and ends the first on
    // day 10.
    const others = kept.targetLimitLinkages.filter(
      (one) => !isSameTarget(linkage)(one) || dayBefore(one.effectiveDate, linkage.effectiveDate),
    );
    // Linkages that ended earlier keep their expiry, as moving it would bring them back into
    // force.
    for (const one of others.filter(isSameTarget(linkage)))
      if (!one.expiryDate || dayBefore(linkage.effectiveDate, one.expiryDate)) one.expiryDate = linkage.effectiveDate;
    kept.targetLimitLinkages = [...others, linkage];
  }
  return kept;
}

/** Replaces everything that a user has set for a touch point. Limits that aren't sent are removed. */
export function replaceOwn(user: User, sent: Sent): LimitPackage {
  const kept = keptAt(ownPackages, user, sent);
  const told = ({ target, effectiveDate, limits }: Pick<Linkage, "target" | "effectiveDate" | "limits">) =>
    JSON.parse(lean(JSON.stringify([target.value, effectiveDate, limits])));
  // Must be read before the linkages are overwritten below, since isKept compares with this
  // snapshot.
  const before = kept.targetLimitLinkages.map(told);
  const all = sent.targetLimitLinkages as unknown as Linkage[];
  const isKept = (one: Linkage) => before.some((other) => isDeepStrictEqual(other, told(one)));
  kept.targetLimitLinkages = all.filter(isKept);
  // Unchanged linkages skip keepOwn because it refuses first days before firstDay, which would hit
  // limits that have long been in force.
  return keepOwn(user, { ...sent, targetLimitLinkages: sent.targetLimitLinkages.filter((_, at) => !isKept(all[at]!)) });
}
