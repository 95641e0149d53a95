import { fetchList } from "@/base-models/service-base";
import type { LimitPackage, LimitPeriodicity, LimitUse, UserLimits } from "@/records/limits";

export type LimitHolder = "USER" | "PARTY";

const samples = "design-dashboard/data/corporateDashboard/limits-widget";

const fetchAssignedLimitPackages = (type: LimitHolder): Promise<LimitPackage[]> =>
  fetchList("limitPackageDTOList", {
    url: type === "PARTY" ? "me/party/assignedLimitPackage" : "me/assignedLimitPackage",
    mockedUrl: `${samples}/assignedLimits`,
  });

const fetchCustomLimitPackages = (): Promise<LimitPackage[]> =>
  fetchList("limitPackageDTOList", { url: "me/customLimitPackage", mockedUrl: `${samples}/customLimits` });

const fetchUtilizationLimit = (entityType: LimitHolder, periodicity: LimitPeriodicity): Promise<LimitUse[]> =>
  fetchList("limitUtilizationDTOs", {
    url: "financialLimitUtilization",
    query: { entityType, limitType: `PER#${periodicity}` },
    mockedUrl: `${samples}/financialLimits`,
  });

/**
 * Reads the limits for the touch point in use. Unlike the limits screens, the widget doesn't name it: the bank knows where the request
 * comes from.
 */
export async function fetchLimits(type: LimitHolder): Promise<UserLimits> {
  const [assigned, own, day, month] = await Promise.all([
    fetchAssignedLimitPackages(type),
    type === "USER" ? fetchCustomLimitPackages() : [], // limits that users set for themselves don't apply to their company
    fetchUtilizationLimit(type, "DAILY"),
    fetchUtilizationLimit(type, "MONTHLY"),
  ]);
  const single = (packages: LimitPackage[]) => packages.filter(({ accessPointGroupType }) => accessPointGroupType === "SINGLE");
  return { packages: single(assigned), own: single(own), use: [...day, ...month], groups: [] };
}
