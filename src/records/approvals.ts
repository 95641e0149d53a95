import { configuration } from "@/base-models/constants/constants";
import { fetchList } from "@/base-models/service-base";
import type { RequestKind, Transaction } from "@/records/transactions";

/** What is listed: what waits for the user, what he has decided on, what he asked for, or all that he may see. */
export type ApprovalView = "approval" | "approved" | "created" | "all";

export interface ApprovalCount {
  transactionType?: RequestKind;
  approved?: number;
  initiated?: number;
  /** Sent back to their maker, who goes on with them. A bank that doesn't tell these apart counts them among those initiated. */
  modificationRequested?: number;
  rejected?: number;
  pendingApproval?: number;
}

/** How many of each kind somebody has decided on. */
export const decidedOf = (counts: readonly ApprovalCount[]): { kind: string; count: number }[] =>
  counts.flatMap(({ transactionType: kind, initiated = 0, modificationRequested = 0, approved = 0, rejected = 0 }) =>
    kind ? { kind, count: initiated + modificationRequested + approved + rejected } : [],
  );

export interface ApprovalPeriod {
  fromDate?: string;
  toDate?: string;
}

/** In which role the user makes and approves transactions: as a company's administrator, as the bank's staff, or for himself or the company. */
type RoleType = "PA" | "A" | "P";
const roleType = (): RoleType => ({ CORPADMIN: "PA" as const, ADMIN: "A" as const })[configuration.userSegment as string] ?? "P";

/** Days go out as the midnight with which they begin. */
const midnight = (day: string) => `${day}T00:00:00`;

/** Of a period, both days are asked for or none. */
const within = ({ fromDate, toDate }: ApprovalPeriod) =>
  fromDate && toDate ? { fromDate: midnight(fromDate), toDate: midnight(toDate) } : {};

interface Asked {
  period?: ApprovalPeriod;
  /** The widget's sample data, for those who design dashboards. */
  sample?: string;
  /** False: a failure is no news for the user. */
  showMessage?: boolean;
}

const sampleOf = (name: string) => `design-dashboard/data/corporateDashboard/${name}`;

/** How many there are of each kind. What waits for approval is counted as of now. */
export const fetchCounts = (countFor: ApprovalView, { period = {}, sample = "", showMessage }: Asked = {}): Promise<ApprovalCount[]> =>
  fetchList("countDTOList", {
    url: "transactions/count",
    query: { countFor, roleType: countFor === "approval" ? roleType() : undefined, ...within(period) },
    showMessage,
    mockedUrl: sampleOf(sample),
  });

/** The waiting requests of one kind. */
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
