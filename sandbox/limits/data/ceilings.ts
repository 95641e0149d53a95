import type { User } from "../../data/users";
import { stored } from "../../server/state";
import { assignedTo, isInForce, type LimitPackage, type Linkage } from "./limit-packages";
import type { BoundLimit } from "./limits";

/** Limits that administrators have set for single users, by user name. Users can't raise them. */
export const ceilings = stored(() => new Map<string, LimitPackage[]>());

const isFor =
  ({ target }: Linkage) =>
  (other: Linkage) =>
    other.target.value === target.value && other.target.type.id === target.type.id;

/** A limit whose figures are at most those that administrators have set for the user. */
function below(limit: BoundLimit, ceiling: Linkage | undefined): BoundLimit {
  const set = ceiling?.limits.find(({ limitType, periodicity }) => limitType === limit.limitType && periodicity === limit.periodicity);
  const { maxAmount, maxCount } = limit;
  return {
    ...limit,
    maxAmount: maxAmount && set?.maxAmount && set.maxAmount.amount < maxAmount.amount ? set.maxAmount : maxAmount,
    maxCount: maxCount && set?.maxCount ? Math.min(maxCount, set.maxCount) : maxCount,
  };
}

/** Splits a linkage into periods, so that each day has the figures that administrators have set for it. */
function pieces(linkage: Linkage, set: Linkage[]): Linkage[] {
  const { effectiveDate, expiryDate } = linkage; // dates without a time
  const turns = set
    .flatMap((one) => [one.effectiveDate, one.expiryDate ?? []].flat())
    .map((day) => day.slice(0, 10))
    .filter((day) => day > effectiveDate && (!expiryDate || day < expiryDate));
  const days = [effectiveDate, ...new Set(turns.sort())];
  return days.map((from, at) => ({
    ...linkage,
    effectiveDate: from,
    expiryDate: days[at + 1] ?? expiryDate,
    limits: linkage.limits.map((limit) =>
      below(
        limit,
        set.findLast((one) => isInForce(one, from)),
      ),
    ),
  }));
}

/** The limit packages that a user has on a day. Their figures are at most those that administrators have set for the user. */
export const allowedTo = (user: User, on?: string): LimitPackage[] =>
  assignedTo(user, on).map((one) => {
    const set = (ceilings.get(user.userName) ?? [])
      .filter((ceiling) => ceiling.accessPointGroupType === one.accessPointGroupType && ceiling.accessPointValue === one.accessPointValue)
      .flatMap(({ targetLimitLinkages }) => targetLimitLinkages);
    return set.length
      ? { ...one, targetLimitLinkages: one.targetLimitLinkages.flatMap((linkage) => pieces(linkage, set.filter(isFor(linkage)))) }
      : one;
  });
