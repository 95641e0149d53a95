/*
 * Reads and updates the limits of one debit card at the bank. The account and the card identify it
 * in the URL; an update returns the filed request rather than the new limits.
 */
import { baseService } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";
import { type DebitCard, type DebitCardLimits, debitCardKeys, type FiledCardRequest } from "@/records/debit-cards";

export const fetchLimits = (card: Pick<DebitCard, "accountId" | "cardNo">): Promise<DebitCardLimits> =>
  baseService.fetch(
    { url: "accounts/demandDeposit/{accountId}/debitCards/{cardNo}/limits", lists: ["debitCardLimit", "debitCardInternationalLimit"] },
    debitCardKeys(card),
  );

export interface LimitsRequest extends DebitCardLimits {
  accountId: Identifier;
  cardNo: Identifier;
}

/**
 * The rest pattern keeps both identifiers out of the limits, so the body contains the account's
 * plain value and no card number.
 */
export const updateLimits = ({ accountId, cardNo, ...limits }: LimitsRequest): Promise<FiledCardRequest> =>
  baseService.update(
    {
      url: "accounts/demandDeposit/{accountId}/debitCards/{cardNo}/limits/", // the bank wants the slash at the end here
      body: { accountId: accountId.value, ...limits },
    },
    debitCardKeys({ accountId, cardNo }),
  );
