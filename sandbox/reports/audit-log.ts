/*
 * Lets administrators search the audit log by period and exact values. Query parameters become
 * lists of accepted values, and an entry has to match each list that isn't empty.
 */
import { type AuditEntry, search } from "../data/audit-log";
import { refuse, say } from "../server/refusal";
import { by, get } from "../server/resource";

/** Turns a time of fourteen digits into ms, e.g. `20270324120000`. */
function momentOf(text: string): number {
  const [, ...parts] =
    /^(\d{4})(\d\d)(\d\d)(\d\d)(\d\d)(\d\d)$/.exec(text) ?? refuse("PERN_AUD_0001", say`"${text}" is no time of fourteen digits.`);
  // Months count from 0 in a Date, so `03` becomes 2. The time is read in the server's time zone.
  const [year, month, day, hour, minute, second] = parts.map(Number) as [number, number, number, number, number, number];
  return new Date(year, month - 1, day, hour, minute, second).getTime();
}

export default by(
  ["ADMIN", "CORPADMIN"],
  get("auditLogs", ({ user, query }) => {
    const from = momentOf(query.get("fromDate") ?? "");
    // Extends the end to the last millisecond of its second.
    const to = momentOf(query.get("toDate") ?? "") + 999;
    const wanted = (name: string) => query.getAll(name).filter(Boolean);
    const exact: [keyof AuditEntry, string[]][] = [
      ["userName", wanted("userName")],
      ["event", wanted("activity")],
      ["action", wanted("action")],
      ["status", wanted("status")],
      ["id", wanted("referenceNo")],
      ["userType", wanted("userType")],
      ["partyId", user.segment === "CORPADMIN" ? [user.party.id.value] : wanted("partyId")],
    ];
    // An empty list would match no entry, so it is dropped. For company administrators, the
    // party's list holds their own, so it stays.
    const criteria = exact.filter(([, values]) => values.length);
    return search(
      (entry) => criteria.every(([name, values]) => values.includes(entry[name])),
      Math.max(1, Number(query.get("page") ?? 1)),
      Math.min(100, Number(query.get("size") ?? 20)),
      from,
      to,
    );
  }),
);
