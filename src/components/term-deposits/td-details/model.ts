import { baseService } from "@/framework/base-models/service-base";
import type { Amount } from "@/framework/elements/api/display/value";
import { type DepositAnswer, fetchDeposit, fetchRecurringDeposit } from "../model";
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
    { url: "accounts/deposit/{accountId}/redemptions" },
    { accountId },
  );
  return redemptionDetailDTO;
}

export interface KnownDeposit extends DepositAnswer {
  payouts: readonly KnownPayout[];
  closure?: Closure;
}

/** A deposit with where it pays to and, once it is closed, what it yielded. */
export async function fetchKnownDeposit(accountId: string, module?: string): Promise<KnownDeposit> {
  const [answer, payouts] = await Promise.all([
    (module === "RD" ? fetchRecurringDeposit : fetchDeposit)(accountId),
    fetchPayouts(accountId, module).catch(() => []),
  ]);
  const closure = answer.termDepositDetails.status === "CLOSED" ? await fetchClosure(accountId) : undefined;
  return { ...answer, payouts, closure };
}

/** The list of a module's deposits, to keep. */
export const downloadAccounts = (accountModule: string): Promise<unknown> =>
  baseService.downloadFile({ url: "accounts/deposit?media=application/pdf&module={accountModule}" }, { accountModule });
