import { fetchAllPages } from "@/base-models/calls/fetch-all-pages";
import { dayOf, getDate, isWithin } from "@/base-models/dates";
import { emptyToNull } from "@/base-models/left-out";
import type { Answer } from "@/base-models/request";
import { baseService, fetchList, fetchRecord } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";
import { nls } from "@/components/widgets/corporateDashboard/reports/texts";
import { fetchIdentifier } from "@/framework/elements/api/accounts/account-list";
import type { Report, ReportFrequency, ReportSchedule } from "@/records/reports";
import type { UserSegment } from "@/records/users";

export interface ReportRequest extends Partial<ReportSchedule> {
  reportCode: string;
  reportParams: Record<string, string>;
}

/** The letter with which the codes of a user's reports begin, e.g. `A` for the bank's staff. */
export const reportLetter = (segment: UserSegment | ""): string => ({ ADMIN: "A", CORPADMIN: "C" })[segment as string] ?? "U";

const names: Record<string, string> = nls.reportsDetails.reportDescription;
/** The report's name, or its code if the app has no name for it. A bank may have more reports than the app knows. */
export const reportName = (code: string): string => names[code] ?? code;

export const fetchReports = async (): Promise<string[]> => {
  const reports: { code: string }[] = await fetchList("reports", { url: "reports" });
  return reports.map(({ code }) => code);
};

export interface HistoryCriteria {
  fromDate: string;
  toDate: string;
  reportCode: string;
}

/** One page of the reports of a type, the latest first. Includes those that are still being generated. */
export const fetchLatestReports = (reportType: string, pageSize: number, pageNo = 1): Promise<Report[]> =>
  fetchList("listResponseDTO", {
    url: "reports/reportProcessHistory",
    query: { pageSize, pageNo, reportType },
    mockedUrl: "design-dashboard/data/corporateDashboard/reports",
  });

/**
 * Returns the reports that match the criteria. The bank can only filter them by type. A report that is still being generated has no date
 * yet and counts as today's.
 */
export async function fetchHistory(reportType: string, { fromDate, toDate, reportCode }: HistoryCriteria): Promise<Report[]> {
  const isPast = (page: readonly Report[]) => dayOf(page.at(-1)?.executionDate ?? getDate("ISO_DATE")) < fromDate;
  const reports = await fetchAllPages(({ limit }, number) => fetchLatestReports(reportType, limit, number), isPast);
  return reports.filter(
    ({ description, executionDate = getDate("ISO_DATE") }) =>
      (!reportCode || description === reportCode) && isWithin(executionDate, fromDate, toDate),
  );
}

export const downloadReport = ({ reportRequestId }: Report): Promise<void> =>
  baseService.downloadFile({ url: "reports/reportProcessHistory/{reportRequestId}" }, { reportRequestId });

export const requestReport = (request: ReportRequest): Promise<Answer<{ reportRequestId?: string }>> =>
  baseService.add({ url: "reports/requests", body: request });

/** A schedule, with the account that the report is about. */
export interface Scheduled extends Report {
  account?: Identifier;
}

const withAccount = async (schedule: Report): Promise<Scheduled> => {
  const [account] = schedule.reportParams?.account?.split("~") ?? [];
  return { ...schedule, account: account ? await fetchIdentifier(account) : undefined };
};

export const fetchSchedules = async (): Promise<Scheduled[]> => {
  const schedules: Report[] = await fetchList("schedules", { url: "reports/schedules" });
  return Promise.all(schedules.map(withAccount));
};
export const fetchSchedule = async (id: string): Promise<Scheduled> =>
  withAccount(await fetchRecord("schedule", { url: "reports/schedules/{id}" }, { id }));
export const updateSchedule = ({ reportRequestId: id, format, frequency, startDate, endDate }: Report): Promise<Answer> =>
  baseService.update({ url: "reports/schedules/{id}", body: { format, frequency, ...emptyToNull({ startDate, endDate }) } }, { id });
export const deleteSchedule = ({ reportRequestId: id }: Report): Promise<Answer> =>
  baseService.remove({ url: "reports/schedules/{id}" }, { id });

export interface MappedReport {
  code: string;
  mapped: boolean;
  frequencies?: ReportFrequency[];
  formats?: string[];
  /** `Y` if the report contains sensitive data. */
  sensitiveDataCheck: "Y" | "N";
}
export const oneMapping = { url: "reports/mapping/{userName}" } as const;
export const fetchMapping = (userName: string): Promise<MappedReport[]> => fetchList("reports", oneMapping, { userName });

export interface SentMapping {
  userName: string;
  reports?: { code: string }[];
}
export const updateMapping = ({ userName, reports }: SentMapping): Promise<Answer> =>
  baseService.update({ ...oneMapping, body: { reports } }, { userName });
