import { baseService } from "@/framework/base-models/service-base";
import { type DebitCard, debitCardKeys, type FiledCardRequest } from "@/records/debit-cards";
import type { Amount, Identifier } from "@/records/values";

/** What may be taken out or spent in one way a day. */
export interface Limit {
  unit?: string;
  amount: Amount;
  /** How often. */
  count: number;
  limitType: string;
  maxLimitAmount?: Amount;
}

export interface Limits {
  branchId?: string;
  branchName?: string;
  debitCardLimit: Limit[];
  debitCardInternationalLimit: Limit[];
  totalAmountLimit?: Amount;
  totalAmountMaxLimit?: Amount;
}

export const fetchLimits = (card: Pick<DebitCard, "accountId" | "cardNo">): Promise<Limits> =>
  baseService.fetch({ url: "accounts/demandDeposit/{accountId}/debitCards/{cardNo}/limits" }, debitCardKeys(card));

export interface LimitsRequest extends Limits {
  accountId: Identifier;
  cardNo: Identifier;
}

export const updateLimits = ({ accountId, cardNo, ...limits }: LimitsRequest): Promise<FiledCardRequest> =>
  baseService.update(
    {
      url: "accounts/demandDeposit/{accountId}/debitCards/{cardNo}/limits/",
      data: JSON.stringify({ accountId: accountId.value, ...limits }),
    },
    debitCardKeys({ accountId, cardNo }),
  );
