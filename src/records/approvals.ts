import { configuration } from "@/base-models/constants/constants";
import { fetchList } from "@/base-models/service-base";
import type { RequestKind, Transaction } from "@/records/transactions";

/**
 * The requests to list. `approval`: those that await the user's approval, `approved`: those that the user has decided on, `created`: those
 * that the user has made, `all`: all that the user may see.
 */
export type ApprovalView = "approval" | "approved" | "created" | "all";

export interface ApprovalCount {
  transactionType?: RequestKind;
  approved?: number;
  initiated?: number;
  /** Requests that were sent back to their makers for changes. A bank that doesn't count them separately includes them in `initiated`. */
  modificationRequested?: number;
  rejected?: number;
  pendingApproval?: number;
}

/** Returns how many requests of each kind a user has decided on, whatever their status is now. */
export const decidedOf = (counts: readonly ApprovalCount[]): { kind: string; count: number }[] =>
  counts.flatMap(({ transactionType: kind, initiated = 0, modificationRequested = 0, approved = 0, rejected = 0 }) =>
    kind ? { kind, count: initiated + modificationRequested + approved + rejected } : [],
  );

export interface ApprovalPeriod {
  fromDate?: string;
  toDate?: string;
}

/**
 * The user's role when making and approving transactions. `PA`: a company's administrator, `A`: the bank's staff, `P`: any other user of a
 * company, or a retail customer.
 */
type RoleType = "PA" | "A" | "P";
const roleType = (): RoleType => ({ CORPADMIN: "PA" as const, ADMIN: "A" as const })[configuration.userSegment as string] ?? "P";

/** Returns a day as it's sent to the bank: the time at which it starts, e.g. `2027-03-24T00:00:00`. */
const midnight = (day: string) => `${day}T00:00:00`;

/** Returns the query for a period. It's empty unless both days are given. */
const within = ({ fromDate, toDate }: ApprovalPeriod) =>
  fromDate && toDate ? { fromDate: midnight(fromDate), toDate: midnight(toDate) } : {};

interface Asked {
  period?: ApprovalPeriod;
  /** Name of the sample data that is shown while a dashboard is being designed. */
  sample?: string;
  /** False if the user needn't be told that the request failed. */
  showMessage?: boolean;
}

const sampleOf = (name: string) => `design-dashboard/data/corporateDashboard/${name}`;

/** Counts the requests of each kind. Those that await approval are counted as they are now. */
export const fetchCounts = (countFor: ApprovalView, { period = {}, sample = "", showMessage }: Asked = {}): Promise<ApprovalCount[]> =>
  fetchList("countDTOList", {
    url: "transactions/count",
    query: { countFor, roleType: countFor === "approval" ? roleType() : undefined, ...within(period) },
    showMessage,
    mockedUrl: sampleOf(sample),
  });

/** Lists the requests of one kind. */
export const fetchWaitingRequests = (
  view: ApprovalView,
  discriminator: RequestKind,
  { period = {}, sample = "latest-pending-approvals/transactionList" }: Asked = {},
): Promise<Transaction[]> =>
  fetchList("transactionDTOs", {
    url: "transactions",
    query: { view, discriminator, roleType: roleType(), ...within(period) },
    mockedUrl: sampleOf(sample),
  });
