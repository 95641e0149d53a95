import { getDate } from "@/framework/base-models/dates";
import { baseService, fetchList } from "@/framework/base-models/service-base";
import type { Amount } from "@/records/values";

export type LimitPeriodicity = "DAILY" | "MONTHLY";
export type LimitScope = "SINGLE" | "GROUP" | "GLOBAL";

export interface LimitDuration {
  days: number;
  hours: number;
  minutes: number;
  seconds: number;
}

/** A restriction: of one transaction, of a day or month, or of the time after a payee was added. */
export interface Limit {
  limitId?: string;
  limitName?: string;
  limitDescription?: string;
  limitType: "TXN" | "PER" | "DUR";
  currency?: string;
  amountRange?: { minTransaction?: Amount; maxTransaction?: Amount };
  periodicity?: LimitPeriodicity;
  maxAmount?: Amount;
  maxCount?: number;
  durationLimitSlots?: { startDuration: LimitDuration; endDuration: LimitDuration; amount: Amount }[];
  owner?: string;
  updatedOn?: string;
}

/** The limits of a transaction, or of a group of them. The day of expiry no longer counts. */
export interface LimitLinkage {
  target: { value: string; name?: string; type: { id: "TASK" | "TASK_GROUP"; name?: string } };
  effectiveDate: string;
  expiryDate?: string;
  limits?: Limit[];
}

export interface LimitPackage {
  key?: { id: string; determinantValue?: string };
  description?: string;
  currency: string;
  accessPointGroupType: LimitScope;
  accessPointValue: string;
  assignableToList?: { key: { type: "ROLE"; value: string } }[];
  targetLimitLinkages?: LimitLinkage[];
}

/** What was used of the limits of a transaction or group in a day or month. */
export interface LimitUse {
  utilizationId: string;
  limitType: string;
  accessPointGroupType: LimitScope;
  utilizedAmount: Amount;
  utilizedCount: number;
}

export const isLinkageOver = ({ expiryDate }: LimitLinkage, date: string): boolean => !!expiryDate && expiryDate.slice(0, 10) <= date;
export const isLinkageInForce = (linkage: LimitLinkage, date: string): boolean =>
  linkage.effectiveDate.slice(0, 10) <= date && !isLinkageOver(linkage, date);

/** The day after an ISO date. */
export function dayAfter(date: string): string {
  const next = new Date(`${date}T00:00Z`);
  next.setUTCDate(next.getUTCDate() + 1);
  return next.toISOString().slice(0, 10);
}

/** The first day on which a change of limits can count: today, where the bank lets it. */
export async function fetchFirstLimitDay(): Promise<string> {
  const { isEffectiveSameDay }: { isEffectiveSameDay: "Y" | "N" } = await baseService.fetch({ url: "limitPackages/config/effectiveToday" });
  const today = getDate("ISO_DATE");
  return isEffectiveSameDay === "Y" ? today : dayAfter(today);
}

/** A package as it is searched for, kept and sent. */
export type KeptLimitPackage = LimitPackage &
  Required<Pick<LimitPackage, "key" | "description" | "assignableToList">> & { updatedOn?: string };

export interface LimitPackageCriteria {
  code: string;
  description: string;
  accessPointGroupType: LimitScope | "";
  accessPointValue: string;
  role: string;
  fromDate: string;
  toDate: string;
}

export async function searchLimitPackages(criteria: LimitPackageCriteria): Promise<readonly KeptLimitPackage[]> {
  const { code, description, accessPointGroupType, accessPointValue, role, fromDate, toDate } = criteria;
  const { limitPackageDTOList = [] }: { limitPackageDTOList?: KeptLimitPackage[] } = await baseService.fetch({
    url: "limitPackages",
    query: { code, description, accessPointGroupType, accessPointValue, role, fromDate, toDate },
  });
  return limitPackageDTOList;
}

interface Packages {
  limitPackageDTOList?: LimitPackage[];
}

/** The packages that users of a type may get, by the bank's unit: asked for all units at once. */
export async function fetchUnitPackages(enterpriseRoleId: string, units: readonly string[]): Promise<Record<string, LimitPackage[]>> {
  const assignableEntities = JSON.stringify([{ key: { value: enterpriseRoleId, type: "ROLE" } }]);
  const { batchDetailResponseDTOList } = await baseService.batch<Packages>(
    { url: "batch" },
    {},
    {
      batchDetailRequestList: units.map((unit, at) => ({
        methodType: "GET",
        uri: { value: "/limitPackages?assignableEntities={assignableEntities}", params: { assignableEntities } },
        headers: { "Content-Type": "application/json", "Content-Id": at + 1, "X-Target-Unit": unit },
      })),
    },
  );
  const found = batchDetailResponseDTOList.flatMap(({ responseObj }) => responseObj.limitPackageDTOList ?? []);
  return Object.fromEntries(units.map((unit) => [unit, found.filter(({ key }) => key?.determinantValue === unit)]));
}

export interface LimitCriteria {
  limitType: string;
  limitName: string;
  limitDescription: string;
  fromDate: string;
  toDate: string;
}

export const searchLimit = (criteria: LimitCriteria): Promise<readonly Limit[]> =>
  fetchList("limitDTOs", { url: "financialLimits", query: { ...criteria } });
