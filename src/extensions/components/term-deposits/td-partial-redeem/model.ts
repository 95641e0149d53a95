/*
 * Reads the figures for redeeming a part of a deposit and sends the redemption itself. Both calls
 * go to the same resource: `searchAccount` names the deposit in the path, `confirmRedeem` in the
 * body.
 */
import type { Answer, Resulting } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";

const version = "cz/v1";

/** A deposit with the figures for redeeming a part of it. */
export interface PartialFigures {
  tdAccount: { idCustomer: string; nbrAccount: string; nbrBranch: string; codCurrency: string; availableBalance: number };
  tdDetails: {
    depositDate: string;
    maturityDate: string;
    principleAmount: number;
    interestRate: number;
    depositNumber: string;
    namProduct: string;
    rolloverType: string;
    payoutDetails?: { payoutType: string; percentage: number; account: string }[];
  };
  /**
   * The most that can be redeemed as a part. The form compares entries with it in whole units
   * only.
   */
  partialRedeemAmount: number;
  partialRedeemPercentage: number;
  originalDepositRate: number;
  interestPenalty: number;
  netInterest: number;
  actualTermMonths: string;
  actualTermDays: string;
}

export const searchAccount = (accountId: string): Promise<PartialFigures> =>
  baseService.fetch({ url: "tdpartialredeem/{accountId}", version }, { accountId });

/**
 * The amount is a bare number, in the currency of the deposit, which isn't sent along.
 */
export interface PartialRedemption {
  custId: string;
  tdAccount: string;
  transactionBranch: string;
  redemptionAmount: number;
  casaAccount: string;
}

interface PartlyRedeemed extends Resulting {
  amountRedeemed?: number;
  /** The amount that remains in the deposit. */
  accPrincipalBal?: number;
}

export const confirmRedeem = (redemption: PartialRedemption): Promise<Answer<PartlyRedeemed>> =>
  baseService.add({ url: "tdpartialredeem", version, saysResult: true, dedupeKey: [redemption.tdAccount], body: redemption });
