import { addMonths, dayOf } from "@/base-models/dates";
import { rounded } from "@/base-models/money";
import { baseService, fetchList } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import type { Sweep, SweepStatus } from "@/records/liquidity";

/** The first and the last day. */
export interface SweepPeriod {
  fromDate: string;
  toDate: string;
}

export const outOf = ({ sweepAmount, childAccountCcy }: Sweep): Amount | undefined =>
  sweepAmount === undefined ? undefined : { amount: sweepAmount, currency: childAccountCcy };

/** Returns the amount that arrives, in the currency of the receiving account. Undefined if the bank doesn't return the amount. */
export const intoOf = ({ sweepAmount, fxRate = 1, parentAccountCcy }: Sweep): Amount | undefined =>
  sweepAmount === undefined ? undefined : { amount: rounded(sweepAmount * fxRate, parentAccountCcy), currency: parentAccountCcy };

const samples = "design-dashboard/data/liquidity-management";

/** Reads the sweeps with a certain status in a period. */
export function fetchSweepLogDetails(filter: SweepStatus, period: SweepPeriod): Promise<Sweep[]> {
  const request = { version: "ext/v1" } as const;
  return filter === "upcoming"
    ? fetchList("sweepLogList", {
        ...request,
        url: "liquidityManagement/sweepLogs/upcoming",
        query: { ...period },
        mockedUrl: `${samples}/upcomingsweep-details`,
      })
    : fetchList("sweepLogList", {
        ...request,
        url: "liquidityManagement/sweepLogs",
        query: { ...period, filter },
        mockedUrl: `${samples}/sweep-details`,
      });
}

/** Reads the five largest sweeps into accounts of one currency, either from accounts in the same currency or from those in others. */
export function fetchLargestSweeps(toAccCcy: string, crossing: boolean, period: SweepPeriod): Promise<Sweep[]> {
  const { toDate, fromDate } = period;
  return fetchList("sweepLogList", {
    version: "ext/v1",
    url: "liquidityManagement/sweepLogs",
    query: { filter: "S", crossCCY: crossing, domestic: crossing ? false : undefined, toAccCcy, toDate, fromDate },
    mockedUrl: `${samples}/${crossing ? "cross-border-currency" : "top-five-sweeps"}`,
  });
}

const media = { pdf: { media: "application/pdf" }, csv: { media: "text/csv", mediaFormat: "csv" } };
export type Medium = keyof typeof media;

export const downloadSweeps = (medium: Medium, filter: SweepStatus, period: SweepPeriod): Promise<unknown> =>
  filter === "upcoming"
    ? baseService.downloadFile({
        url: "liquidityManagement/sweepLogs/upcoming",
        query: { ...media[medium], ...period },
        version: "ext/v1",
      })
    : baseService.downloadFile({
        url: "liquidityManagement/sweepLogs",
        query: { ...media[medium], ...period, filter },
        version: "ext/v1",
      });

/**
 * Returns the period of some months up to a day. If the first month is too short for that day, the period starts in the next one, e.g. on 3
 * March instead of 31 February.
 */
export function monthsUpTo(toDate: string, months: number): SweepPeriod {
  const from = new Date(`${toDate}T00:00`);
  from.setMonth(from.getMonth() - months);
  return { fromDate: dayOf(from), toDate };
}

/** Returns the default period: the coming month for upcoming sweeps, otherwise the past month. */
export const sweepPeriod = (status: SweepStatus, today: string): SweepPeriod =>
  status === "upcoming" ? { fromDate: today, toDate: addMonths(today, 1) } : { fromDate: addMonths(today, -1), toDate: today };

export interface Notice {
  timeStamp: string;
  alertMessage: string;
}

/** Reads the bank's notifications about structures, newest first. */
export async function fetchNotications(): Promise<Notice[]> {
  const dashboardlist: Notice[] = await fetchList("dashboardlist", {
    url: "liquidityManagement/structure/alerts",
    version: "ext/v1",
    mockedUrl: `${samples}/alerts`,
  });
  return dashboardlist.toSorted((one, other) => Date.parse(other.timeStamp) - Date.parse(one.timeStamp));
}
