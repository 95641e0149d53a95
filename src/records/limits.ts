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

/** A limit for a single transaction, for a day or month, or for the time after a payee was added. */
export interface Limit {
  limitId?: string;
  limitName?: string;
  limitDescription?: string;
  /** `TXN`: for a single transaction, `PER`: for a day or month, `DUR`: for the time after a payee was added. */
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

/** The limits of a transaction or of a group of transactions. They no longer apply on the expiry date itself. */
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

/** How much of the limits for a transaction or group was used in a day or month. */
export interface LimitUse {
  utilizationId: string;
  limitType: string;
  accessPointGroupType: LimitScope;
  utilizedAmount: Amount;
  utilizedCount: number;
}

/**
 * True if the limits are those of a group of transactions. Banks use different codes for groups, but only `TASK` for a single transaction.
 */
export const isGroup = ({ type }: LimitLinkage["target"]): boolean => type.id !== "TASK";

export const isLinkageOver = ({ expiryDate }: LimitLinkage, date: string): boolean => !!expiryDate && dayOf(expiryDate) <= date;
export const isLinkageInForce = (linkage: LimitLinkage, date: string): boolean =>
  dayOf(linkage.effectiveDate) <= date && !isLinkageOver(linkage, date);

/** Reads the first day on which changed limits can take effect: today if the bank allows it, otherwise tomorrow. */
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

/** Reads limit packages. If a package applies everywhere, the bank may omit its `accessPointValue`, so this is always set to `GLOBAL`. */
export async function fetchLimitPackages<Found extends LimitPackage, Url extends string, Asked extends Query>(
  request: { url: Url; query: Asked; headers?: { "X-Target-Unit": string } },
  ...values: Values<Url>
): Promise<Found[]> {
  const found = await fetchList<Found, Url>("limitPackageDTOList", { ...request, lists: ["assignableToList"] }, ...values);
  return found.map((one) => (one.accessPointGroupType === "GLOBAL" ? { ...one, accessPointValue: "GLOBAL" } : one));
}

export interface UserLimits {
  packages: readonly LimitPackage[];
  /** The limits that users have set for themselves. */
  own: readonly LimitPackage[];
  /** Undefined if it can't be read in time. */
  use?: readonly LimitUse[];
  groups: readonly TaskGroup[];
}

/** The owner of the limits to read: the signed-in user, the user's party, or another user. */
type WhoseLimits = "user" | "party" | { userId: string };

export const limitScopes: readonly LimitScope[] = ["SINGLE", "GROUP", "GLOBAL"];
const periodicities: LimitPeriodicity[] = ["DAILY", "MONTHLY"];

/** Reads the current limits of a user or party at a touch point, with how much of them was used, for all scopes or only some. */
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
  // the limits that users set for themselves don't affect those of their company
  return { packages, own: whose === "party" ? [] : lowered, use: use?.flat(), groups };
}
