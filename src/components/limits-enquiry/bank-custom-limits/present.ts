import { getDate } from "@/base-models/dates";
import { fetchUserLimits, isLinkageInForce, type Limit, type LimitLinkage, type LimitPackage } from "@/records/limits";
import { fetchTouchPoints } from "@/records/touch-points";
import { linkagesOf } from "../levels";
import type { Revision } from "./request";

/** Returns a function that finds the current limits in the place of revised ones. The user's own limits take precedence over the bank's. */
async function limitsNow({ userId, accessPointValue: touchPoint, limitPackageDTOList }: Revision) {
  const at = (await fetchTouchPoints()).find(({ description }) => description === touchPoint);
  const scopes = limitPackageDTOList.map(({ accessPointGroupType }) => accessPointGroupType);
  const { packages, own } = await fetchUserLimits({ userId }, at?.id ?? "", scopes);
  return (place: LimitPackage, of: LimitLinkage): Limit[] => {
    const ofTarget = linkagesOf({ ...place, target: of.target }, [...packages, ...own])
      .filter((one) => isLinkageInForce(one, getDate("ISO_DATE")))
      .flatMap(({ limits = [] }) => limits);
    return (of.limits ?? []).map(({ limitType, periodicity }) => {
      const same = ofTarget.filter((one) => one.periodicity === periodicity && one.limitType === limitType);
      const last = <Name extends "maxAmount" | "maxCount">(name: Name) => same.findLast((one) => one[name])?.[name];
      return { limitType, periodicity, maxAmount: last("maxAmount"), maxCount: last("maxCount") };
    });
  };
}

/** Returns a limit without the figures that are the same in `other`. */
const without = (other: Limit, { maxAmount, maxCount, ...limit }: Limit): Limit => ({
  ...limit,
  maxAmount: maxAmount?.amount === other.maxAmount?.amount ? undefined : maxAmount,
  maxCount: maxCount === other.maxCount ? undefined : maxCount,
});

/** Returns the limits that a revision changes, with their current and their new figures. Figures that it omits stay the same. */
export async function present(revision: Revision): Promise<{ before: Revision; after: Revision }> {
  const now = await limitsNow(revision);
  const withLimits = (figures: (limit: Limit, before: Limit) => Limit): Revision => ({
    ...revision,
    limitPackageDTOList: revision.limitPackageDTOList.map((one) => ({
      ...one,
      targetLimitLinkages: (one.targetLimitLinkages ?? []).map((linkage) => {
        const before = now(one, linkage);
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
