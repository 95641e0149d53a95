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

/** By where limits hold and for what: one touch point or several, one transaction or a group of them. */
export type LevelId = "TL" | "TGL" | "CGL" | "CTGL" | "CL" | "CTL";
export const levelIds: Record<LimitScope, Record<"TASK" | "TASK_GROUP", LevelId>> = {
  SINGLE: { TASK: "TL", TASK_GROUP: "TGL" },
  GROUP: { TASK: "CGL", TASK_GROUP: "CTGL" },
  GLOBAL: { TASK: "CL", TASK_GROUP: "CTL" },
};
const order: LevelId[] = ["TL", "TGL", "CGL", "CTGL", "CL", "CTL"];

/** What the bank allows, and what the user has set for himself. */
export interface LimitValue {
  bank: number;
  own?: number;
  /** Nothing where the bank doesn't tell. */
  used?: number;
}

export interface LimitPeriod {
  amount: LimitValue;
  count: LimitValue;
}

/** The limits of a transaction at one level. */
export interface Level {
  id: LevelId;
  /** Of the package that the limits come from. */
  accessPointGroupType: LimitScope;
  accessPointValue: string;
  currency: string;
  target: LimitLinkage["target"];
  each?: { least: LimitValue; most: LimitValue };
  DAILY?: LimitPeriod;
  MONTHLY?: LimitPeriod;
}

/** An own figure counts only where it is lower than the bank's. */
export const effectiveLimit = ({ bank, own }: LimitValue): number => (own && own < bank ? own : bank);
/** Own limits may have been lowered below what was used before. */
export const remainingLimit = (figure: LimitValue, currency: string): number | undefined =>
  figure.used === undefined ? undefined : Math.max(0, rounded(effectiveLimit(figure) - figure.used, currency));
/** The smallest amount of a transaction is raised, not lowered. */
export const leastInForce = ({ bank, own }: LimitValue): number => (own && own > bank ? own : bank);

/** A bank may have other words for what kind of target it is: the value alone tells. */
const isSameTarget = (a: Pick<LimitLinkage, "target">, b: Pick<LimitLinkage, "target">) => a.target.value === b.target.value;

/** What packages say of a transaction, or of a group of them, in one place. */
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

/** What one linkage allows, with what the user has set for himself there and what he has used. */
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

/** What holds on a day for each transaction, by its code. Limits that have ended or are still to begin aren't among them. */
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
        // Those that hold for new beneficiaries only are none of the transaction's.
        if (level.each || level.DAILY || level.MONTHLY) found.set(code, levels.set(level.id, level));
      }
    }
  }
  return new Map([...found].map(([code, levels]) => [code, order.flatMap((id) => levels.get(id) ?? [])]));
}
