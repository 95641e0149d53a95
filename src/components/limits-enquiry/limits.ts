import { getDate } from "@/framework/base-models/dates";
import { baseService } from "@/framework/base-models/service-base";
import type { Amount } from "@/framework/elements/api/display/value";

export type Periodicity = "DAILY" | "MONTHLY";
export type Scope = "SINGLE" | "GROUP" | "GLOBAL";

export interface Duration {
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
  periodicity?: Periodicity;
  maxAmount?: Amount;
  maxCount?: number;
  durationLimitSlots?: { startDuration: Duration; endDuration: Duration; amount: Amount }[];
  owner?: string;
  updatedOn?: string;
}

/** The limits of a transaction, or of a group of them. The day of expiry no longer counts. */
export interface Linkage {
  target: { value: string; name?: string; type: { id: "TASK" | "TASK_GROUP"; name?: string } };
  effectiveDate: string;
  expiryDate?: string;
  limits: Limit[];
}

export interface LimitPackage {
  key?: { id: string; determinantValue?: string };
  description?: string;
  currency: string;
  accessPointGroupType: Scope;
  accessPointValue: string;
  assignableToList?: { key: { type: "ROLE"; value: string } }[];
  targetLimitLinkages: Linkage[];
}

export interface TouchPoint {
  id: string;
  description: string;
  type: "INT" | "EXT";
  currentLoggedIn?: boolean;
  status?: string;
}

export interface TouchPointGroup {
  accessPointGroupId: string;
  description: string;
  accessPoints: { id: string; description: string }[];
}

export interface TaskGroup {
  id: string;
  name: string;
  description: string;
  taskDTOs: { id: string; name: string }[];
}

/** What was used of the limits of a transaction or group in a day or month. */
export interface Utilisation {
  utilizationId: string;
  limitType: string;
  accessPointGroupType: Scope;
  utilizedAmount: Amount;
  utilizedCount: number;
}

export const isOver = ({ expiryDate }: Linkage, date: string): boolean => !!expiryDate && expiryDate.slice(0, 10) <= date;
export const isInForce = (linkage: Linkage, date: string): boolean => linkage.effectiveDate.slice(0, 10) <= date && !isOver(linkage, date);

/** The day after an ISO date. */
export function dayAfter(date: string): string {
  const next = new Date(`${date}T00:00Z`);
  next.setUTCDate(next.getUTCDate() + 1);
  return next.toISOString().slice(0, 10);
}

/** The first day on which a change of limits can count: today, where the bank lets it. */
export async function fetchFirstDay(): Promise<string> {
  const { isEffectiveSameDay }: { isEffectiveSameDay: "Y" | "N" } = await baseService.fetch({ url: "limitPackages/config/effectiveToday" });
  const today = getDate("ISO_DATE");
  return isEffectiveSameDay === "Y" ? today : dayAfter(today);
}

export async function fetchTouchPoints(): Promise<readonly TouchPoint[]> {
  const { accessPointListDTO = [] }: { accessPointListDTO?: TouchPoint[] } = await baseService.fetch({
    url: "accessPoints?accessType=All",
  });
  return accessPointListDTO;
}

/** Those that users can reach the bank through now. */
export const fetchOpenTouchPoints = async (): Promise<readonly TouchPoint[]> =>
  (await fetchTouchPoints()).filter(({ status }) => status !== "N");

export async function fetchTouchPointGroups(): Promise<readonly TouchPointGroup[]> {
  const { accessPointGroupListDTO = [] }: { accessPointGroupListDTO?: TouchPointGroup[] } = await baseService.fetch({
    url: "accessPointGroups",
  });
  return accessPointGroupListDTO;
}

/** What a dashboard's designer sees of somebody's limits. */
export const sampleLimits = "design-dashboard/data/corporateDashboard/limits";

export async function fetchTaskGroups(): Promise<readonly TaskGroup[]> {
  const { taskGroupDTOs = [] }: { taskGroupDTOs?: TaskGroup[] } = await baseService.fetchWidget(
    { url: "taskGroups?taskAspect={taskAspect}", mockedUrl: sampleLimits },
    { taskAspect: "limit" },
  );
  return taskGroupDTOs;
}

/** The transactions that limits can be set for. */
export async function fetchTransactions(): Promise<readonly { id: string; name: string }[]> {
  const { taskList = [] }: { taskList?: { id: string; name: string }[] } = await baseService.fetch(
    { url: "resourceTasks?aspects={aspects}&view={view}" },
    { aspects: "limit", view: "list" },
  );
  return taskList;
}
