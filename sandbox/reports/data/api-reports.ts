/*
 * Counts the requests in the audit log for a report on API use. Entries that pass the report's
 * filters are grouped by period, service, touch point and party, and the groups come out in the
 * order in which the search first met them.
 */
import { type AuditEntry, search } from "../../data/audit-log";
import { memberOf } from "../../data/authentication-maintenances";
import { accessPoints } from "../../data/roles";
import { users } from "../../data/users";
import { findOrRefuse } from "../../server/records";
import { type Content, during, holds, is, isOf } from "./asked";

function periodOf(moment: string, frequency = "MONTHLY"): string {
  if (frequency === "MONTHLY") return moment.slice(0, 7);
  const date = new Date(moment);
  // Goes back to Monday, the start of the week: Sunday is day 0 and goes back 6 days, Wednesday is
  // day 3 and goes back 2.
  if (frequency === "WEEKLY") date.setUTCDate(date.getUTCDate() - ((date.getUTCDay() + 6) % 7));
  return date.toISOString().slice(0, 10);
}

/** The number of requests to each service by day, week or month, for each touch point and party. */
export const apiConsumption: Content = (asked, user) => {
  // Resolved once, before the search, so that a refused party is reported even if the log has no
  // entries.
  const isMeant = isOf(asked, user);
  const passes = (entry: AuditEntry) =>
    during(asked, entry.transactionDate) &&
    isMeant(entry.partyId) &&
    holds(entry.partyName, asked.partyName) &&
    is(entry.touchPoint, asked.touchPoint) &&
    is(entry.userName, asked.userId) &&
    (!asked.userSegment || memberOf(findOrRefuse(users, entry.userName, "userName")) === asked.userSegment);
  const calls = new Map<string, { calls: number; failed: number }>();
  // A single page of unlimited size, as the counts need all matching entries.
  for (const { transactionDate, restUrl, touchPoint, partyId, partyName, status } of search(passes, 1, Number.POSITIVE_INFINITY)
    .auditList) {
    const period = periodOf(transactionDate, asked.frequency);
    const key = [period, restUrl, touchPoint, partyId].join(" ");
    const service = { period, service: restUrl, touchPoint: findOrRefuse(accessPoints, touchPoint).description, partyId, partyName };
    if (!calls.has(key)) calls.set(key, { ...service, calls: 0, failed: 0 });
    const row = calls.get(key)!;
    row.calls++;
    // Failed requests are also included in `calls`.
    if (status === "FAILED") row.failed++;
  }
  return [...calls.values()];
};
