import { observable, reaction, runInAction } from "mobx";
import type { Answer } from "@/framework/base-models/request";
import { baseService, fetchList } from "@/framework/base-models/service-base";
import { configuration } from "@/framework/constants/constants";
import { accountsChanged } from "@/framework/elements/api/accounts/account-list";
import type { Entries } from "@/framework/elements/api/forms/entries";
import type { ApprovalDecision, Requested, Transaction } from "@/records/transactions";

/** What is listed: what waits for the user, what he has decided on, what he asked for, or all that he may see. */
export type View = "approval" | "approved" | "created" | "all";

export interface Count {
  transactionType?: string;
  approved?: number;
  initiated?: number;
  rejected?: number;
  pendingApproval?: number;
}

/** How many of each kind somebody has decided on. */
export const decidedOf = (counts: readonly Count[]): { kind: string; count: number }[] =>
  counts.flatMap(({ transactionType: kind, initiated = 0, approved = 0, rejected = 0 }) =>
    kind ? { kind, count: initiated + approved + rejected } : [],
  );

export interface ApprovalPeriod {
  fromDate?: string;
  toDate?: string;
}

/** In which role the user makes and approves transactions: as a company's administrator, as the bank's staff, or for himself or the company. */
export const roleType = (): "PA" | "A" | "P" =>
  ({ CORPADMIN: "PA" as const, ADMIN: "A" as const })[configuration.userSegment as string] ?? "P";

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
export const fetchCounts = (countFor: View, { period = {}, sample = "", showMessage }: Asked = {}): Promise<Count[]> =>
  fetchList("countDTOList", {
    url: "transactions/count",
    query: { countFor, roleType: countFor === "approval" ? roleType() : undefined, ...within(period) },
    showMessage,
    mockedUrl: sampleOf(sample),
  });

export const fetchTransactions = (
  view: View,
  discriminator: string,
  { period = {}, sample = "latest-pending-approvals/transactionList" }: Asked = {},
): Promise<Transaction[]> =>
  fetchList("transactionDTOs", {
    url: "transactions",
    query: { view, discriminator, roleType: roleType(), ...within(period) },
    mockedUrl: sampleOf(sample),
  });

export type AlikeRequest = Requested & Pick<Transaction, "approvalDetails" | "processingDetails">;

export interface Found {
  transaction: Transaction;
  mayDecide: boolean;
  /** What may be the same by mistake. */
  alike?: AlikeRequest[];
  /** What its maker has entered. Nobody else is told. */
  entries?: Entries;
}

/** A transaction with all that happened to it, and whether it waits for the user. */
export async function fetchTransaction(transactionId: string): Promise<Found> {
  const answer: { transactionDTO: Transaction; pendingApproval?: boolean; entries?: string } & Pick<Found, "alike"> =
    await baseService.fetch({ url: "transactions/{transactionId}" }, { transactionId });
  const { transactionDTO: transaction, pendingApproval, alike, entries } = answer;
  return { transaction, mayDecide: !!pendingApproval, alike, entries: entries && JSON.parse(entries) };
}

interface Decided {
  transactionAction: { transactionDTO: Transaction };
}

const resource = "transactions/{transactionId}";

/**
 * An approver's decision. The bank's service has settled no address for it yet: only this file knows one. It goes without the version that was
 * read: of two who decide, the bank names the first.
 */
export const decide = (transactionId: string, action: ApprovalDecision, remarks: string): Promise<Answer<Decided>> =>
  baseService.patch(
    { url: resource, headers: { "If-Match": "" }, data: JSON.stringify({ action, remarks: remarks || undefined }) },
    { transactionId },
  );

const decisions = observable.box(0);

/** For those who count what waits and what was decided, while a list beside them is worked off. Returns how to end it. */
export const afterDecisions = (run: () => unknown): (() => void) =>
  reaction(
    () => decisions.get(),
    () => void run(),
  );

/** Why nothing came of a decision that the bank has taken: what was approved can still be refused when it is carried out. */
const refusalOf = ({ transactionAction }: Partial<Decided>): string | undefined => {
  const { processingDetails, errors } = transactionAction?.transactionDTO ?? {};
  return processingDetails?.status === "F" && processingDetails.currentStep === "exec" ? (errors?.[0]?.errorMessage ?? "") : undefined;
};

/** The same decision on several at once. Tells for each why it failed, or nothing. */
export async function decideAll(all: readonly Transaction[], action: ApprovalDecision, remarks: string): Promise<(string | undefined)[]> {
  const { batchDetailResponseDTOList } = await baseService.batch<Partial<Decided> & { message?: { detail?: string } }>(
    { url: "batch", tellsParts: true },
    {},
    {
      batchDetailRequestList: all.map(({ transactionId }, at) => ({
        methodType: "PATCH",
        headers: { "Content-Id": at + 1, "Content-Type": "application/json" },
        uri: { value: `/${resource}`, params: { transactionId } },
        payload: JSON.stringify({ action, remarks: remarks || undefined }),
      })),
    },
  );
  runInAction(() => decisions.set(decisions.get() + 1));
  accountsChanged();
  return batchDetailResponseDTOList.map(({ status, responseObj }) =>
    status < 400 ? refusalOf(responseObj) : (responseObj.message?.detail ?? ""),
  );
}
