/*
 * Serves the reports that users can request, schedule and download, and lets administrators choose
 * who gets which. A request is only an entry in `requests`; its rows are computed from `contents`
 * when the document is downloaded. Schedules are entries in the same list, and no timer runs them:
 * `makeDue` adds their finished reports when the history is read. The first letter of a report's
 * code is its kind, which has to fit the user's segment.
 */
import { reportNames as names } from "@/components/widgets/corporateDashboard/reports/report-names";
import { accountsOf } from "./data/accounts";
import { day, months } from "./data/dates";
import { fileMappings } from "./data/files";
import { payeesOf } from "./data/payees";
import { paymentsOf } from "./data/payments";
import { type User, users } from "./data/users";
import { transactions } from "./server/approval";
import { digits } from "./server/digits";
import { documentOf } from "./server/document";
import { enumeration } from "./server/lookup";
import { one } from "./server/records";
import { refuse } from "./server/refusal";
import { by, get, post, put, remove, task } from "./server/resource";
import { listOf, oneOf, type Shaped } from "./server/shape";
import { stored } from "./server/state";

/**
 * The users of the same party, including the given one.
 */
const ofParty = (user: User) => users.filter(({ party }) => party.id.value === user.party.id.value);

const beneficiaries = (user: User) =>
  payeesOf(user).map(({ payeeName, payeeType, accountNumber, createdBy }) => ({ payeeName, payeeType, accountNumber, createdBy }));
const waiting = (user: User) =>
  transactions
    .filter(({ partyId, approvalDetails }) => partyId.value === user.party.id.value && approvalDetails.status === "PENDING_APPROVAL")
    .map(({ transactionId, taskDTO, createdBy, creationDate }) => ({ transactionId, transaction: taskDTO.name, createdBy, creationDate }));
/**
 * File mappings name a user but are wanted for the whole party, hence the detour through its
 * users.
 */
const mappings = (user: User) => fileMappings.filter(({ userName }) => ofParty(user).some((other) => other.userName === userName));

/** What each report holds, by its code. */
const contents: Record<string, (user: User) => object[]> = {
  U1: waiting,
  U2: beneficiaries,
  U3: (user) => accountsOf(user).map(({ id, productDTO, currentBalance }) => ({ account: id, product: productDTO.name, currentBalance })),
  U4: (user) => paymentsOf(user).map(({ referenceNumber, valueDate, amount, status }) => ({ referenceNumber, valueDate, amount, status })),
  C2: waiting,
  C3: mappings,
  C4: beneficiaries,
  // The administrators' reports ignore who asks: they cover the users and file mappings of the
  // entire bank.
  A1: () => users.map(({ userName, segment, lastLoginTime }) => ({ userName, segment, lastLoginTime })),
  A9: () => fileMappings,
};

/**
 * Retail and corporate users share the kind U, so they get the same reports.
 */
const kindOf = ({ segment }: User) => ({ RETAIL: "U", CORP: "U", CORPADMIN: "C", ADMIN: "A" })[segment];
const isMapped = ({ userName }: User, code: string) => mappingOf(userName).includes(code);

/** Which reports a user may ask for: all of the kind, unless an administrator has chosen. */
const mapped = stored(() => new Map<string, string[]>());
const allOf = (kind: string) => Object.keys(names).filter((code) => code.startsWith(kind));
/**
 * Only users with a saved choice are in `mapped`. The others get the full list of their kind,
 * worked out anew at each call.
 */
const mappingOf = (userName: string) => mapped.get(userName) ?? allOf(kindOf(one(users, userName, "userName")));

interface Request {
  reportRequestId: string;
  reportSubId: string;
  description: string;
  userName: string;
  format: "PDF" | "CSV";
  frequency: "ONCE" | "DAILY" | "WEEKLY" | "MONTHLY";
  executionDate?: string;
  status: "PENDING" | "PROCESSED" | "ERROR";
  startDate?: string;
  endDate?: string;
  /** How often a schedule has made its report. */
  runs?: number;
}

const formats = ["PDF", "CSV"] as const;
const frequencies = ["DAILY", "WEEKLY", "MONTHLY"] as const;

/** What was asked for, the newest first. Each user begins with reports of every status, and one that is made each month. */
const requests = stored((): Request[] =>
  users.flatMap((user) => {
    const kind = kindOf(user);
    const codes = Object.keys(contents).filter((code) => code.startsWith(kind));
    // The first code is added again at the end as the monthly schedule. With U1 to U4, index 0 is
    // pending, 1 and 2 are processed, 3 is an error and 4 is the schedule for U1. The IDs depend
    // only on kind and index, so users of the same kind share them, and a lookup must go through
    // `own`.
    return [...codes, codes[0]!].map(
      (description, index): Request => ({
        reportRequestId: `8800${kind.charCodeAt(0)}${index}`,
        reportSubId: "1",
        description,
        userName: user.userName,
        format: "CSV",
        frequency: index === codes.length ? "MONTHLY" : "ONCE",
        executionDate: index ? day(-index) : undefined,
        status: index === 0 ? "PENDING" : index === codes.length - 1 && index > 2 ? "ERROR" : "PROCESSED",
        ...(index === codes.length && { startDate: day(-40), endDate: day(300), runs: 2 }),
      }),
    );
  }),
);
const own = (user: User) => requests.filter(({ userName }) => userName === user.userName);

/** The day of the week or month on which a schedule begins is the one on which it goes on. */
function dayOfRun({ startDate = "", frequency }: Request, run: number): string {
  // Counts from the first day and not from the previous report. `run` starts at 0, which is the
  // first day itself: a weekly schedule from 2027-03-01 has run 2 on 2027-03-15.
  if (frequency === "MONTHLY") return months(run, new Date(startDate)).slice(0, 10);
  const days = frequency === "WEEKLY" ? 7 * run : run;
  return new Date(Date.parse(startDate) + days * 86_400_000).toISOString().slice(0, 10);
}

/** Makes the reports whose day has come since the user last looked. */
function makeDue(user: User): void {
  // `own` returns a new array, so adding reports to `requests` inside the loop doesn't disturb it.
  for (const schedule of own(user).filter(({ frequency }) => frequency !== "ONCE")) {
    // The earlier of today and the schedule's last day. Dates in ISO form sort correctly as text.
    const last = [day(0), schedule.endDate!].map((date) => date.slice(0, 10)).sort()[0]!;
    // `runs` is both the number of reports made and the index of the next one. Saving it after
    // each report keeps a second look from making the same one again. With a weekly start on 1
    // March, `runs` at 2 and today 16 March, the report of 15 March is made, and the loop stops at
    // 22 March.
    for (let run = schedule.runs ?? 0; dayOfRun(schedule, run) <= last; schedule.runs = ++run) {
      const { description, userName, format } = schedule;
      const made = { reportRequestId: digits(10), reportSubId: String(run + 1), executionDate: dayOfRun(schedule, run) };
      // The finished report is an entry of its own with the frequency ONCE, so it is not taken for
      // a schedule the next time.
      requests.unshift({ description, userName, format, ...made, frequency: "ONCE", status: "PROCESSED" });
    }
  }
}

function ask(user: User, body: Shaped<typeof request>): object {
  // The report's code is stored as `description`; `reportParams` is accepted but left out of the
  // entry.
  const { reportCode: description, reportParams: _, ...schedule } = body;
  if (!isMapped(user, description)) refuse("PERN_REP_0001", "This report isn't mapped to you.", 403);
  // `makeDue` relies on both dates, so a schedule without them must not get into the list.
  if (schedule.frequency !== "ONCE" && !(schedule.startDate && schedule.endDate))
    refuse("PERN_REP_0002", "A schedule has a first and a last day.");
  const reportRequestId = digits(10);
  // A single report counts as processed at once. A schedule stays pending without an execution
  // date, and its reports appear as separate entries.
  const isNow = schedule.frequency === "ONCE";
  requests.unshift({
    ...schedule,
    reportRequestId,
    reportSubId: "1",
    description,
    userName: user.userName,
    status: isNow ? "PROCESSED" : "PENDING",
    executionDate: isNow ? new Date().toISOString() : undefined,
  });
  return { reportRequestId };
}

/**
 * Shared by new requests and changes to a schedule. Only a new request may also have the frequency
 * ONCE.
 */
const schedule = { format: oneOf(...formats), "startDate?": "date", "endDate?": "date" } as const;
const request = { ...schedule, frequency: oneOf("ONCE", ...frequencies), reportCode: "text", "reportParams?": "record" } as const;

const scheduleOf = (user: User, id: string) => one(own(user), id, "reportRequestId");

export default [
  enumeration("walletKYCStatusTypes", { FULL: "Full KYC", MIN: "Minimum KYC", NONE: "Not Verified" }),
  get("reports", ({ user }) => ({ reports: mappingOf(user.userName).map((code) => ({ code })) })),
  get("reports/reportProcessHistory?reportType={reportType}", ({ user, reportType, query }) => {
    // A missing, zero or unreadable number falls back to ten entries and to the first page. Page 3
    // with 10 entries starts at index 20.
    const size = Number(query.get("pageSize")) || 10;
    const from = ((Number(query.get("pageNo")) || 1) - 1) * size;
    const [begin, end] = [query.get("fromDate"), query.get("toDate")];
    // Has to come before the list is read, or reports that have just become due would be missing
    // from this answer.
    makeDue(user);
    return {
      listResponseDTO: own(user)
        .filter(({ description, executionDate = new Date().toISOString() }) => {
          // Without an execution date, an entry counts as made today, so pending ones show up in a
          // period that includes today. Both ends of the period are included.
          const made = executionDate.slice(0, 10);
          const isMeant = !query.get("reportCode") || description === query.get("reportCode");
          return description.startsWith(reportType) && isMeant && (!begin || made >= begin) && (!end || made <= end);
        })
        .slice(from, from + size),
    };
  }),
  get("reports/reportProcessHistory/{reportRequestId}", ({ user, reportRequestId }) => {
    const { description, format } = one(own(user), reportRequestId, "reportRequestId");
    // The rows show the data at the time of the download, not of the request. A code without a
    // function gives a document without rows.
    const rows = contents[description]?.(user) ?? [];
    return documentOf({ rows }, format === "PDF" ? "application/pdf" : "text/csv", "report");
  }),
  task(
    "RT_N_CUR",
    "Request User Report",
    post("reports/requests", request, ({ user, body }) => ask(user, body)),
    { approval: false },
  ),
  get("reports/schedules", ({ user }) => ({ schedules: own(user).filter(({ frequency }) => frequency !== "ONCE") })),
  get("reports/schedules/{id}", ({ user, id }) => ({ schedule: scheduleOf(user, id) })),
  task(
    "RT_N_UUR",
    "Update User Report",
    put(
      "reports/schedules/{id}",
      { ...schedule, frequency: oneOf(...frequencies) },
      ({ user, id, body }) => void Object.assign(scheduleOf(user, id), body),
    ),
    { approval: false },
  ),
  task(
    "RT_N_DUR",
    "Cancel User Report",
    remove("reports/schedules/{id}", ({ user, id }) => void requests.splice(requests.indexOf(scheduleOf(user, id)), 1)),
    { approval: false },
  ),
  /** Administrators decide which reports each user may have: the bank's for everybody, a company's for its own users. */
  by(
    ["ADMIN", "CORPADMIN"],
    [
      get("reports/mapping/{userName}", ({ user, userName }) => {
        const meant = reachable(user, userName);
        // Lists the full kind and marks what is mapped, so that reports that were taken away can
        // be chosen again.
        return { reports: allOf(kindOf(meant)).map((code) => ({ code, mapped: mappingOf(userName).includes(code) })) };
      }),
      task(
        "RT_N_UUM",
        "Update User Report Mapping",
        put("reports/mapping/{userName}", { reports: listOf({ code: "text" }) }, ({ user, userName, body }) => {
          // Called only for its refusal; the user it returns isn't needed.
          reachable(user, userName);
          // An empty list would count as a choice and leave the user without reports, as
          // `mappingOf` falls back only if there is no entry at all.
          if (!body.reports.length) refuse("PERN_REP_0003", "Please select the report to be mapped to the user.");
          // Replaces the earlier choice as a whole, so codes that aren't sent are no longer
          // mapped.
          mapped.set(
            userName,
            body.reports.map(({ code }) => code),
          );
        }),
      ),
    ],
  ),
];

function reachable(administrator: User, userName: string): User {
  const user = one(users, userName, "userName");
  // The bank's administrators reach any user, a company's only those of their own party.
  const mayReach = administrator.segment === "ADMIN" || user.party.id.value === administrator.party.id.value;
  return mayReach ? user : refuse("PERN_COM_0403", "You aren't authorised for this.", 403);
}
