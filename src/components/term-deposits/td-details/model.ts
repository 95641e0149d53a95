import { baseService } from "@/framework/base-models/service-base";
import { type Branch, fetchBranch } from "@/framework/elements/api/places/branches";
import { type DepositAnswer, fetchDeposit, fetchRecurringDeposit } from "@/records/deposits";
import type { Amount } from "@/records/values";
import { fetchPayouts, type KnownPayout } from "../payouts";

/** What a closed deposit yielded. */
export interface Closure {
  date: string;
  redemptionAmount: Amount;
  charges: Amount;
  netCreditAmt: Amount;
  interestAmount?: Amount;
  interestRate?: number;
}

/** Of some old deposits the bank no longer knows it. */
export async function fetchClosure(accountId: string): Promise<Closure | undefined> {
  const { redemptionDetailDTO }: { redemptionDetailDTO?: Closure } = await baseService.fetch(
    { url: "accounts/deposit/{accountId}/redemptions", mayLack: true },
    { accountId },
  );
  return redemptionDetailDTO;
}

export interface KnownDeposit extends DepositAnswer {
  payouts: readonly KnownPayout[];
  closure?: Closure;
  /** Where it is kept. */
  branch?: Branch;
}

/** A deposit with its branch, where it pays to and, once it is closed, what it yielded. */
export async function fetchKnownDeposit(accountId: string, module?: string): Promise<KnownDeposit> {
  const [answer, payouts] = await Promise.all([
    (module === "RD" ? fetchRecurringDeposit : fetchDeposit)(accountId),
    fetchPayouts(accountId, module).catch(() => []),
  ]);
  const { status, branchCode } = answer.termDepositDetails;
  const [closure, branch] = await Promise.all([
    status === "CLOSED" ? fetchClosure(accountId) : undefined,
    branchCode ? fetchBranch(branchCode).catch(() => undefined) : undefined,
  ]);
  return { ...answer, payouts, closure, branch };
}

/** The list of a module's deposits, to keep. */
export const downloadAccounts = (accountModule: string): Promise<unknown> =>
  baseService.downloadFile({ url: "accounts/deposit?media=application/pdf", query: { module: accountModule } });
