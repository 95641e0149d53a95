import { baseService } from "@/framework/base-models/service-base";
import type { DepositRedemption } from "@/records/deposits";

/** What closing a deposit today would yield. */
export interface ClosingFigures {
  tdInterestAmount: number;
  tdFinalRedeemAmount: number;
  interestPenalty: number;
  netInterest: number;
  actualTermMonths: string;
  actualTermDays: string;
}

export interface Closure {
  preclosureAmt: number;
  interestAmt: number;
  interestRate: number;
}

export const fetchtdDetails = (accountId: string): Promise<ClosingFigures> =>
  baseService.fetch({ url: "tdredeem/{accountId}", version: "cz/v1" }, { accountId });

export const fetchtdClosureDetails = (accountId: string): Promise<Closure> =>
  baseService.fetch({ url: "tdredeem/{accountId}/closure", version: "cz/v1" }, { accountId });

/** Asks the bank whether the deposit may be redeemed so, before the customer reviews it. */
export const redeemPolicyCheck = (redemption: DepositRedemption): Promise<unknown> =>
  baseService.update(
    { url: "tdredeempolicy/{accountId}/redeem", version: "cz/v1", data: JSON.stringify(redemption), repeatable: true },
    { accountId: redemption.accountId.value },
  );
