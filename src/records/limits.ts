import { unlessLate } from "@/base-models/calls/unless-late";
import { addDays, dayOf, getDate } from "@/base-models/dates";
import type { Query, Values } from "@/base-models/request";
import { fetchList, fetchRecord } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import { fetchTaskGroups, type TaskGroup } from "@/records/tasks";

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
  /** Of one transaction, of a day or month, of the time after a payee was added. */
  limitType: "TXN" | "PER" | "DUR";
  currency?: string;
  amountRange?: { minTransaction?: Amount; maxTransaction?: Amount };
  periodicity?: LimitPeriodicity;
  maxAmount?: Amount;
  maxCount?: number;
  durationLimitSlots?: { startDuration: LimitDuration; endDuration: LimitDuration; amount: Amount }[];
  owner?: "ADMIN" | "CORPADMIN" | (string & {});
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

/** Whether limits are those of a group of transactions. Banks have several names for that, and one for a single transaction. */
export const isGroup = ({ type }: LimitLinkage["target"]): boolean => type.id !== "TASK";

export const isLinkageOver = ({ expiryDate }: LimitLinkage, date: string): boolean => !!expiryDate && dayOf(expiryDate) <= date;
export const isLinkageInForce = (linkage: LimitLinkage, date: string): boolean =>
  dayOf(linkage.effectiveDate) <= date && !isLinkageOver(linkage, date);

/** The first day on which a change of limits can count: today, where the bank lets it. */
export async function fetchFirstLimitDay(): Promise<string> {
  const isEffectiveSameDay: "Y" | "N" = await fetchRecord("isEffectiveSameDay", { url: "limitPackages/config/effectiveToday" });
  const today = getDate("ISO_DATE");
  return isEffectiveSameDay === "Y" ? today : addDays(today);
}

interface LimitCriteria {
  limitType: string;
  limitName: string;
  limitDescription: string;
  fromDate: string;
  toDate: string;
}

export const searchLimit = (criteria: Partial<LimitCriteria> & { currency?: string }): Promise<readonly Limit[]> =>
  fetchList("limitDTOs", { url: "financialLimits", query: { ...criteria } });

/** A package that holds everywhere may come without a place: it counts as "GLOBAL". */
export async function fetchLimitPackages<Found extends LimitPackage, Url extends string, Asked extends Query>(
  request: { url: Url; query: Asked; headers?: { "X-Target-Unit": string } },
  ...values: Values<Url>
): Promise<Found[]> {
  const found = await fetchList<Found, Url>("limitPackageDTOList", { ...request, lists: ["assignableToList"] }, ...values);
  return found.map((one) => (one.accessPointGroupType === "GLOBAL" ? { ...one, accessPointValue: "GLOBAL" } : one));
}

export interface UserLimits {
  packages: readonly LimitPackage[];
  /** What the user has set for himself. */
  own: readonly LimitPackage[];
  /** Nothing where it can't be read. */
  use?: readonly LimitUse[];
  groups: readonly TaskGroup[];
}

/** Whose limits are asked for: the user's own or those of his party, or another user's. */
type WhoseLimits = "user" | "party" | { userId: string };

export const limitScopes: readonly LimitScope[] = ["SINGLE", "GROUP", "GLOBAL"];
const periodicities: LimitPeriodicity[] = ["DAILY", "MONTHLY"];

/** What the bank knows of somebody's limits at a touch point, all of it or of some scopes, as it is now. */
export async function fetchUserLimits(
  whose: WhoseLimits,
  accessPointValue: string,
  wanted = limitScopes,
  entityType?: string,
): Promise<UserLimits> {
  const values = { userId: typeof whose === "object" ? whose.userId : "" };
  const [assigned, own, used] =
    typeof whose === "object"
      ? (["users/{userId}/assignedLimitPackage", undefined, "financialLimitUtilization/{userId}"] as const)
      : ([
          whose === "user" ? "me/assignedLimitPackage" : "me/party/assignedLimitPackage",
          "me/customLimitPackage",
          "financialLimitUtilization",
        ] as const);

  const packagesAt = async (url: typeof assigned | NonNullable<typeof own>) => {
    const found = await Promise.all(
      wanted.map((accessPointGroupType) => fetchLimitPackages({ url, query: { accessPointValue, accessPointGroupType } }, values)),
    );
    return found.flat();
  };
  const ownOfUser = () => fetchLimitPackages({ url: "users/{userId}/customLimitPackage", query: { isEffective: true } }, values);
  const usedIn = (accessPointGroupType: LimitScope, periodicity: LimitPeriodicity): Promise<LimitUse[]> =>
    fetchList(
      "limitUtilizationDTOs",
      {
        url: used,
        query: {
          entityType: entityType ?? (whose === "party" ? "PARTY" : "USER"),
          limitType: `PER#${periodicity}`,
          accessPointValue,
          accessPointGroupType,
        },
      },
      values,
    );

  const [packages, lowered, use, groups] = await Promise.all([
    packagesAt(assigned),
    own ? packagesAt(own) : ownOfUser(),
    unlessLate(() => Promise.all(wanted.flatMap((scope) => periodicities.map((periodicity) => usedIn(scope, periodicity))))),
    fetchTaskGroups(),
  ]);
  // what a user has set for himself says nothing of his company's limits
  return { packages, own: whose === "party" ? [] : lowered, use: use?.flat(), groups };
}
