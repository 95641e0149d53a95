/*
 * Fetches the audit log page by page, and the activities offered as a criterion. `searchAudit` has
 * `boundsOf` turn the chosen period into two fourteen-digit limits and sends them with the other
 * criteria, trimming the typed user ID and reference number.
 */
import { baseService } from "@/base-models/service-base";
import type { AuditEntry } from "@/records/audit";
import { fetchCatalogueTasks } from "@/records/tasks";
import { type AuditPeriod, boundsOf, type OwnRange } from "./bounds";

export interface AuditCriteria extends OwnRange {
  username: string;
  partyId: string;
  userTypes: string[];
  activities: string[];
  actions: string[];
  statuses: string[];
  referenceNo: string;
  dateType: AuditPeriod;
}

interface Found {
  auditList?: AuditEntry[];
  totalRecords: number;
}

export const pageSize = 20;

/** Returns one page of the results, with its number. */
export async function searchAudit({ userTypes, activities, actions, statuses, dateType, ...wanted }: AuditCriteria, page: number) {
  const { fromDateTime, toDateTime } = boundsOf(dateType, wanted);
  const found: Found = await baseService.fetch({
    url: "auditLogs",
    query: {
      userName: wanted.username.trim(),
      fromDate: fromDateTime,
      toDate: toDateTime,
      activity: activities,
      partyId: wanted.partyId,
      action: actions,
      status: statuses,
      referenceNo: wanted.referenceNo.trim(),
      userType: userTypes,
      page,
      size: pageSize,
    },
  });
  // The page number goes back with the rows, so that the table can tell which page it shows.
  return { ...found, page };
}

/** Returns the transactions that can be searched for, by the bank's names for them. */
export async function fetchActivities(): Promise<readonly { value: string; label: string }[]> {
  const tasks = await fetchCatalogueTasks({ aspects: "audit", view: "list" });
  // Several tasks can share a name; the set keeps one option for each. The name is also the value
  // that a search sends.
  return [...new Set(tasks.map(({ name }) => name))].map((name) => ({ value: name, label: name }));
}
