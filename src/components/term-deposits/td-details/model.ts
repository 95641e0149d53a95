import { baseService } from "@/framework/base-models/service-base";
import { unlessFailed } from "@/framework/elements/api/calls/unless-failed";
import { fetchBranch } from "@/records/branches";
import { type DepositAnswer, type DepositClosure, fetchDeposit, fetchDepositClosure, fetchRecurringDeposit } from "@/records/deposits";
import type { Branch } from "@/records/locations";
import { fetchPayouts, type KnownPayout } from "../payouts";

export interface KnownDeposit extends DepositAnswer {
  payouts: readonly KnownPayout[];
  closure?: DepositClosure;
  /** Where it is kept. */
  branch?: Branch;
}

/** A deposit with its branch, where it pays to and, once it is closed, what it yielded. */
export async function fetchKnownDeposit(accountId: string, module?: string): Promise<KnownDeposit> {
  const [answer, payouts] = await Promise.all([
    (module === "RD" ? fetchRecurringDeposit : fetchDeposit)(accountId),
    unlessFailed(() => fetchPayouts(accountId, module), []),
  ]);
  const { status, branchCode } = answer.termDepositDetails;
  const [closure, branch] = await Promise.all([
    status === "CLOSED" ? fetchDepositClosure(accountId) : undefined,
    branchCode ? unlessFailed(() => fetchBranch(branchCode)) : undefined,
  ]);
  return { ...answer, payouts, closure, branch };
}

/** The list of a module's deposits, to keep. */
export const downloadAccounts = (accountModule: string): Promise<unknown> =>
  baseService.downloadFile({ url: "accounts/deposit", query: { module: accountModule, media: "application/pdf" } });
