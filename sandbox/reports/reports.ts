import { reportNames as names, type Report } from "@/records/reports";
import { accountsOf } from "../data/accounts";
import { day, later, months } from "../data/dates";
import { parties } from "../data/parties";
import { type User, users } from "../data/users";
import { kycStatuses } from "../data/wallets";
import { daily, now, today } from "../server/clock";
import { digits } from "../server/digits";
import { documentOf } from "../server/document";
import { enumeration } from "../server/lookup";
import { findOrRefuse } from "../server/records";
import { Refusal, refuse } from "../server/refusal";
import { by, get, own, post, put, remove, task } from "../server/resource";
import { listOf, oneOf, type Shaped } from "../server/shape";
import { stored } from "../server/state";
import type { Asked } from "./data/asked";
import { contents } from "./data/report-contents";

const kindOf = ({ segment }: User) => (({ RETAIL: "U", CORP: "U", CORPADMIN: "C", ADMIN: "A" }) as const)[segment];
const isMapped = ({ userName }: User, code: string) => mappingOf(userName).includes(code);

/** The reports that an administrator has chosen for a user. All other users can request every report for their kind of user. */
const mapped = stored(() => new Map<string, string[]>());
const allOf = (kind: string) => Object.keys(names).filter((code) => code.startsWith(kind));
const mappingOf = (userName: string) => mapped.get(userName) ?? allOf(kindOf(findOrRefuse(users, userName, "userName")));

interface Request extends Omit<Report, "reportParams" | "startDate" | "endDate"> {
  startDate?: string;
  endDate?: string;
  reportParams: Asked;
  /** The report's content when it was created. */
  rows?: object[];
  /** The schedule's next run. The first one is 0. */
  runs?: number;
}

const rowsOf = ({ description, reportParams }: Pick<Request, "description" | "reportParams">, user: User) =>
  contents[description]!(reportParams, user);
const asListed = ({ rows, runs, ...report }: Request) => report;
/** A schedule as it's returned. If the user can't request this report any more, it's marked as failed. */
const asScheduled = (user: User) => (schedule: Request) => ({
  ...asListed(schedule),
  ...(!isMapped(user, schedule.description) && { status: "ERROR" as const }),
});

const formats = ["PDF", "CSV"] as const;
const frequencies = ["DAILY", "WEEKLY", "MONTHLY"] as const;

const samples = { U: ["U1", "U2", "U3", "U4"], C: ["C2", "C3", "C4"], A: ["A1", "A9", "A3"] };

/** Requested reports, the newest first. Each user starts with some in different statuses, and with a monthly schedule. */
const requests = stored((): Request[] =>
  users.flatMap((user) => {
    const kind = kindOf(user);
    const codes = samples[kind];
    const [account] = accountsOf(user, "CSA");
    const reportParams = kind === "A" ? { partyId: parties.company.id.value } : { account: account?.id.value };
    return [...codes, codes[0]!].map(
      (description, index): Request => ({
        reportRequestId: `8800${kind.charCodeAt(0)}${index}`,
        reportSubId: "1",
        description,
        userName: user.userName,
        reportParams,
        format: "CSV",
        frequency: index === codes.length ? "MONTHLY" : "ONCE",
        executionDate: index ? day(-index) : undefined,
        status: index === 0 ? "PENDING" : index === codes.length - 1 && index > 2 ? "ERROR" : "PROCESSED",
        ...(index === codes.length && { startDate: day(-40), endDate: day(300), runs: 2 }),
      }),
    );
  }),
);
const ownOf = (user: User) => requests.filter(({ userName }) => userName === user.userName);

/** The day of a schedule's run. Weekly and monthly reports keep the day of the week or month of the first one. */
function dayOfRun({ startDate = "", frequency }: Request, run: number): string {
  if (frequency === "MONTHLY") return months(run, new Date(startDate)).slice(0, 10);
  return later(startDate, { days: frequency === "WEEKLY" ? 7 * run : run });
}

/** The content and status of a scheduled report. It fails e.g. if its account no longer belongs to the user. */
function rowsFor(schedule: Request, user: User): Pick<Request, "rows" | "status"> {
  try {
    return { rows: rowsOf(schedule, user), status: "PROCESSED" };
  } catch (error) {
    if (!(error instanceof Refusal)) throw error;
    return { status: "ERROR" };
  }
}

/** Creates the scheduled reports that are due, as long as the user can request them. */
function makeDue(user: User): void {
  for (const schedule of ownOf(user).filter(({ frequency, description }) => frequency !== "ONCE" && isMapped(user, description))) {
    const last = [day(0), schedule.endDate ?? day(0)].map((date) => date.slice(0, 10)).sort()[0]!;
    for (let run = schedule.runs ?? 0; dayOfRun(schedule, run) <= last; schedule.runs = ++run) {
      const { description, userName, format, reportParams } = schedule;
      const made = { reportRequestId: digits(10), reportSubId: String(run + 1), executionDate: dayOfRun(schedule, run) };
      requests.unshift({ description, userName, format, reportParams, ...made, frequency: "ONCE", ...rowsFor(schedule, user) });
      Object.assign(schedule, { executionDate: made.executionDate, status: "PROCESSED" });
    }
  }
}

/**
 * Creates reports at the end of their day, so that they contain what was true then, whenever the user opens them. Reports that are still
 * pending are completed, too.
 */
daily(() => {
  for (const user of users) {
    makeDue(user);
    for (const report of ownOf(user).filter(({ frequency, status }) => frequency === "ONCE" && status === "PENDING"))
      Object.assign(report, { executionDate: now().toISOString(), ...rowsFor(report, user) });
  }
});

/**
 * Changes a schedule from today on. It creates no reports for past days, and no second one for the same day. Its days are still counted
 * from its start.
 */
function change(schedule: Request, body: Partial<Request>): void {
  Object.assign(schedule, body, { startDate: body.startDate ?? schedule.startDate, runs: 0 });
  const made = schedule.executionDate?.slice(0, 10) ?? "";
  while (dayOfRun(schedule, schedule.runs!) < today() || dayOfRun(schedule, schedule.runs!) <= made) schedule.runs!++;
}

function ask(user: User, body: Shaped<typeof request>): object {
  const { reportCode: description, reportParams = {}, ...schedule } = body;
  if (!isMapped(user, description)) refuse("PERN_REP_0001", "This report isn't mapped to you.", 403);
  if (schedule.frequency !== "ONCE" && !(schedule.startDate && schedule.endDate))
    refuse("PERN_REP_0002", "A schedule needs a first and a last day.");
  const order = { description, reportParams: reportParams as Asked };
  const rows = rowsOf(order, user);
  const reportRequestId = digits(10);
  const isNow = schedule.frequency === "ONCE";
  requests.unshift({
    ...schedule,
    ...order,
    reportRequestId,
    reportSubId: "1",
    rows: isNow ? rows : undefined,
    userName: user.userName,
    status: isNow ? "PROCESSED" : "PENDING",
    executionDate: isNow ? now().toISOString() : undefined,
  });
  return { reportRequestId };
}

const schedule = { "format?": oneOf(...formats), "startDate?": "date", "endDate?": "date" } as const;
const request = { ...schedule, frequency: oneOf("ONCE", ...frequencies), reportCode: "text", "reportParams?": "record" } as const;

const scheduleOf = (user: User, id: string) => findOrRefuse(ownOf(user), id, "reportRequestId");

export default [
  enumeration("walletKYCStatusTypes", kycStatuses),
  get("reports", ({ user }) => ({ reports: mappingOf(user.userName).map((code) => ({ code })) })),
  get("reports/reportProcessHistory?reportType={reportType}", ({ user, reportType, query }) => {
    const size = Number(query.get("pageSize")) || 10;
    const from = ((Number(query.get("pageNo")) || 1) - 1) * size;
    makeDue(user);
    return {
      listResponseDTO: ownOf(user)
        // A schedule isn't a report itself.
        .filter(({ frequency, description }) => frequency === "ONCE" && description.startsWith(reportType))
        .slice(from, from + size)
        .map(asListed),
    };
  }),
  get("reports/reportProcessHistory/{reportRequestId}", ({ user, reportRequestId }) => {
    const report = findOrRefuse(ownOf(user), reportRequestId, "reportRequestId");
    const { rows = rowsOf(report, user) } = report;
    const media = report.format === "PDF" ? "application/pdf" : "text/csv";
    return documentOf(rows.length ? rows : [{ result: "No data" }], media, "report", {
      title: names[report.description as keyof typeof names],
    });
  }),
  own(
    task(
      "RT_N_CUR",
      "Request User Report",
      post("reports/requests", request, ({ user, body }) => ask(user, body)),
      { approval: false },
    ),
  ),
  get("reports/schedules", ({ user }) => {
    makeDue(user);
    return {
      schedules: ownOf(user)
        .filter(({ frequency }) => frequency !== "ONCE")
        .map(asScheduled(user)),
    };
  }),
  get("reports/schedules/{id}", ({ user, id }) => ({ schedule: asScheduled(user)(scheduleOf(user, id)) })),
  own(
    task(
      "RT_N_UUR",
      "Update User Report",
      put("reports/schedules/{id}", { ...schedule, frequency: oneOf(...frequencies) }, ({ user, id, body }) => {
        makeDue(user);
        change(scheduleOf(user, id), body);
      }),
      { approval: false },
    ),
  ),
  own(
    task(
      "RT_N_DUR",
      "Cancel User Report",
      remove("reports/schedules/{id}", ({ user, id }) => void requests.splice(requests.indexOf(scheduleOf(user, id)), 1)),
      { approval: false },
    ),
  ),
  /**
   * Administrators choose which reports users can request: the bank's staff for all users, a company's administrator for those of the
   * company.
   */
  by(
    ["ADMIN", "CORPADMIN"],
    [
      get("reports/mapping/{userName}", ({ user, userName }) => {
        const meant = reachable(user, userName);
        return {
          reports: allOf(kindOf(meant)).map((code) => ({
            code,
            mapped: mappingOf(userName).includes(code),
            frequencies: ["ONCE", ...frequencies],
            formats,
            sensitiveDataCheck: /Beneficiary|Balance|KYC/.test(names[code as keyof typeof names]) ? "Y" : "N",
          })),
        };
      }),
      task(
        "RT_N_UUM",
        "Update User Report Mapping",
        put("reports/mapping/{userName}", { reports: listOf({ code: "text" }) }, ({ user, userName, body }) => {
          reachable(user, userName);
          if (!body.reports.length) refuse("PERN_REP_0003", "Please select the report to be mapped to the user.");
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
  const user = findOrRefuse(users, userName, "userName");
  const mayReach = administrator.segment === "ADMIN" || user.party.id.value === administrator.party.id.value;
  return mayReach ? user : refuse("PERN_COM_0403", "You aren't authorised for this.", 403);
}
