import { rounded } from "@/base-models/money";
import type { Amount } from "@/base-models/values";
import {
  isGroup,
  isLinkageInForce,
  type Limit,
  type LimitLinkage,
  type LimitPackage,
  type LimitPeriodicity,
  type LimitScope,
  type UserLimits,
} from "@/records/limits";

/**
 * A level of limits. It depends on whether they apply to one touch point, a group of them or all, and to one transaction or a group of
 * them.
 */
export type LevelId = "TL" | "TGL" | "CGL" | "CTGL" | "CL" | "CTL";
export const levelIds: Record<LimitScope, Record<"TASK" | "TASK_GROUP", LevelId>> = {
  SINGLE: { TASK: "TL", TASK_GROUP: "TGL" },
  GROUP: { TASK: "CGL", TASK_GROUP: "CTGL" },
  GLOBAL: { TASK: "CL", TASK_GROUP: "CTL" },
};
const order: LevelId[] = ["TL", "TGL", "CGL", "CTGL", "CL", "CTL"];

/** A limit as set by the bank, and the user's own. */
export interface LimitValue {
  bank: number;
  own?: number;
  /** Undefined if the bank doesn't return it. */
  used?: number;
}

export interface LimitPeriod {
  amount: LimitValue;
  count: LimitValue;
}

/** The limits of a transaction at one level. */
export interface Level {
  id: LevelId;
  /** This and the next two members come from the package that contains the limits. */
  accessPointGroupType: LimitScope;
  accessPointValue: string;
  currency: string;
  target: LimitLinkage["target"];
  each?: { least: LimitValue; most: LimitValue };
  DAILY?: LimitPeriod;
  MONTHLY?: LimitPeriod;
}

/** Returns the limit that applies. This is the user's own if it's lower than the bank's. */
export const effectiveLimit = ({ bank, own }: LimitValue): number => (own && own < bank ? own : bank);
/**
 * Returns how much of a limit is left, or undefined if its use isn't known. It's never negative, though the user may have lowered the limit
 * below what was already used.
 */
export const remainingLimit = (figure: LimitValue, currency: string): number | undefined =>
  figure.used === undefined ? undefined : Math.max(0, rounded(effectiveLimit(figure) - figure.used, currency));
/** Returns the minimum amount that applies. This is the user's own if it's higher than the bank's. */
export const leastInForce = ({ bank, own }: LimitValue): number => (own && own > bank ? own : bank);

/** Compares only the values of two targets, as banks may use other codes for their types. */
const isSameTarget = (a: Pick<LimitLinkage, "target">, b: Pick<LimitLinkage, "target">) => a.target.value === b.target.value;

/** Returns the limits in these packages for one transaction or group of transactions, at one touch point or group of touch points. */
export const linkagesOf = (
  { accessPointGroupType, accessPointValue, target }: Pick<Level, "accessPointGroupType" | "accessPointValue" | "target">,
  packages: readonly LimitPackage[],
): LimitLinkage[] =>
  packages
    .filter((one) => one.accessPointGroupType === accessPointGroupType && one.accessPointValue === accessPointValue)
    .flatMap(({ targetLimitLinkages = [] }) => targetLimitLinkages)
    .filter((one) => isSameTarget(one, { target }));

const isFor = (periodicity?: LimitPeriodicity) => (limit: Limit) =>
  periodicity ? limit.periodicity === periodicity : limit.limitType === "TXN";
const amountOf = (amount?: Amount) => Number(amount?.amount) || 0;

/** Returns the limits for one target, with the user's own ones and how much of them was used. */
function levelOf(
  { limits, target }: LimitLinkage,
  kind: "TASK" | "TASK_GROUP",
  place: Omit<LimitPackage, "targetLimitLinkages">,
  lowered: Limit[],
  use: UserLimits["use"],
): Level {
  const { accessPointGroupType, accessPointValue, currency } = place;
  const period = (periodicity: LimitPeriodicity): LimitPeriod | undefined => {
    const limit = limits?.findLast(isFor(periodicity));
    const lower = lowered.findLast(isFor(periodicity));
    const used = use?.find(
      (one) =>
        one.utilizationId === target.value && one.limitType === `PER#${periodicity}` && one.accessPointGroupType === accessPointGroupType,
    );
    return (
      limit && {
        amount: {
          bank: amountOf(limit.maxAmount),
          own: amountOf(lower?.maxAmount) || undefined,
          used: use && amountOf(used?.utilizedAmount),
        },
        count: { bank: Number(limit.maxCount), own: Number(lower?.maxCount) || undefined, used: use && (Number(used?.utilizedCount) || 0) },
      }
    );
  };
  const range = limits?.findLast(isFor())?.amountRange;
  const ownRange = lowered.findLast(isFor())?.amountRange;
  const figure = (bank?: Amount, own?: Amount): LimitValue => ({ bank: amountOf(bank), own: amountOf(own) || undefined, used: 0 });
  return {
    id: levelIds[accessPointGroupType][kind],
    accessPointGroupType,
    accessPointValue,
    currency,
    target,
    each: range && {
      least: figure(range.minTransaction, ownRange?.minTransaction),
      most: figure(range.maxTransaction, ownRange?.maxTransaction),
    },
    DAILY: period("DAILY"),
    MONTHLY: period("MONTHLY"),
  };
}

/** Returns the limits that apply on a day, by the transaction's code. Those that have ended or haven't started yet are omitted. */
export function levelsOn(date: string, { packages, own, use, groups }: UserLimits): Map<string, Level[]> {
  const found = new Map<string, Map<LevelId, Level>>();
  for (const { targetLimitLinkages = [], ...place } of packages) {
    const ownHere = own
      .filter((one) => one.accessPointGroupType === place.accessPointGroupType && one.accessPointValue === place.accessPointValue)
      .flatMap((one) => one.targetLimitLinkages ?? [])
      .filter((one) => isLinkageInForce(one, date));
    for (const linkage of targetLimitLinkages.filter((one) => isLinkageInForce(one, date))) {
      const { value } = linkage.target;
      const ofGroup = isGroup(linkage.target);
      const lowered = ownHere.findLast((one) => isSameTarget(one, linkage))?.limits ?? [];
      const codes = ofGroup ? (groups.find(({ id }) => id === value)?.taskDTOs.map(({ id }) => id) ?? []) : [value];
      for (const code of codes) {
        const levels = found.get(code) ?? new Map<LevelId, Level>();
        const level = levelOf(linkage, ofGroup ? "TASK_GROUP" : "TASK", place, lowered, use);
        // Limits that apply only to new beneficiaries aren't limits of the transaction.
        if (level.each || level.DAILY || level.MONTHLY) found.set(code, levels.set(level.id, level));
      }
    }
  }
  return new Map([...found].map(([code, levels]) => [code, order.flatMap((id) => levels.get(id) ?? [])]));
}
