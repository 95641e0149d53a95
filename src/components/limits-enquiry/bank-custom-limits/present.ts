import type { Limit, LimitLinkage, LimitPackage } from "@/records/limits";
import { fetchLimitsHeld } from "@/records/limits";
import { isSameTarget } from "../levels";
import type { Revision } from "./request";

/** What the user may do now in the place of a revised limit: by his own limits, else by the bank's. */
async function limitsNow(userId: string, { accessPointValue, accessPointGroupType }: LimitPackage): Promise<(of: LimitLinkage) => Limit[]> {
  const { packages, own } = await fetchLimitsHeld({ userId }, accessPointValue, [accessPointGroupType]);
  const isHere = (one: LimitPackage) => one.accessPointGroupType === accessPointGroupType && one.accessPointValue === accessPointValue;
  return (of) => {
    const linkages = [...packages, ...own.filter(isHere)].flatMap(({ targetLimitLinkages = [] }) => targetLimitLinkages);
    const ofTarget = linkages.filter((one) => isSameTarget(one, of)).flatMap(({ limits = [] }) => limits);
    return (of.limits ?? []).map(({ limitType, periodicity }) => {
      const same = ofTarget.filter((one) => one.periodicity === periodicity && one.limitType === limitType);
      const last = <Name extends "maxAmount" | "maxCount">(name: Name) => same.findLast((one) => one[name])?.[name];
      return { limitType, periodicity, maxAmount: last("maxAmount"), maxCount: last("maxCount") };
    });
  };
}

/** A limit's figures without those that another has, too. */
const without = (other: Limit, { maxAmount, maxCount, ...limit }: Limit): Limit => ({
  ...limit,
  maxAmount: maxAmount?.amount === other.maxAmount?.amount ? undefined : maxAmount,
  maxCount: maxCount === other.maxCount ? undefined : maxCount,
});

/** The figures that a revision changes, as they are and as they are to be. What it leaves out stays. */
export async function present(revision: Revision): Promise<{ before: Revision; after: Revision }> {
  const now = await Promise.all(revision.limitPackageDTOList.map((one) => limitsNow(revision.userId, one)));
  const withLimits = (figures: (limit: Limit, before: Limit) => Limit): Revision => ({
    ...revision,
    limitPackageDTOList: revision.limitPackageDTOList.map((one, at) => ({
      ...one,
      targetLimitLinkages: (one.targetLimitLinkages ?? []).map((linkage) => {
        const before = now[at]!(linkage);
        return {
          ...linkage,
          limits: (linkage.limits ?? []).map((limit, place) => figures({ ...before[place]!, ...entered(limit) }, before[place]!)),
        };
      }),
    })),
  });
  return { before: withLimits((limit, before) => without(limit, before)), after: withLimits((limit, before) => without(before, limit)) };
}

const entered = (limit: Limit) => Object.fromEntries(Object.entries(limit).filter(([, value]) => value != null));
