import type { Answer, Request } from "@/base-models/request";
import { baseService, fetchList } from "@/base-models/service-base";
import type { Amount, Identifier } from "@/base-models/values";
import type { DeliveryRequest } from "@/records/locations";

/**
 * `ACTIVE` and `ISSUED` cards can be used. All others are shown, too, even if their status isn't listed here, but they aren't offered where
 * a usable card is needed.
 */
export type DebitCardStatus = "ACTIVE" | "ISSUED" | "INACTIVE" | "HOTLISTED" | (string & {});

/** A debit card of a current or savings account, as returned in lists. All screens about a card are opened with this record. */
export interface DebitCard {
  accountId: Identifier;
  branchId: string;
  branchName: string;
  cardNo: Identifier;
  cardHolderName?: string | null;
  cardType?: "SILVER" | "GOLD" | "PLATINUM" | "CORAL" | "VIRTUAL" | (string & {});
  validFrom?: string;
  expiryDate: string;
  cardStatus: DebitCardStatus;
  /** True if the card can be used abroad. Null or missing if the bank doesn't say. */
  isInternationalUsage?: boolean | null;
  cardNickname?: string | null;
}

/** True if the card can be used, i.e. is blocked neither temporarily nor for good. */
export const isUsableDebitCard = ({ cardStatus }: Pick<DebitCard, "cardStatus">): boolean =>
  cardStatus === "ACTIVE" || cardStatus === "ISSUED";

export const fetchDebitCards = (accountId: string): Promise<readonly DebitCard[]> =>
  fetchList("debitCardDetails", { url: "accounts/demandDeposit/{accountId}/debitCards" }, { accountId });

/** The keys of a card, for the addresses of its resources. */
export const debitCardKeys = ({ accountId, cardNo }: Pick<DebitCard, "accountId" | "cardNo">) => ({
  accountId: accountId.value,
  cardNo: cardNo.value,
});

/** Reads the current state of a card, with details that the list doesn't contain. */
export const fetchDebitCard = (card: Pick<DebitCard, "accountId" | "cardNo">): Promise<DebitCard> =>
  baseService.fetch({ url: "accounts/demandDeposit/{accountId}/debitCards/{cardNo}" }, debitCardKeys(card));

/** The response to a request about a card, with the number under which the bank's staff complete it. */
export type FiledCardRequest = Answer<{ serviceId?: string }>;

type DebitCardKeys = Pick<DebitCard, "accountId" | "cardNo">;

export const replaceDebitCard = (
  card: DebitCardKeys,
  { deliveryOption, address }: DeliveryRequest,
  rules: Pick<Request, "saysResult" | "secondCall"> = {},
): Promise<FiledCardRequest> =>
  baseService.add(
    { ...rules, url: "accounts/demandDeposit/{accountId}/debitCards/{cardNo}/replace", body: { deliveryOption, address } },
    debitCardKeys(card),
  );

/** The daily limit for one way to withdraw or spend money. */
export interface DebitCardLimit {
  unit?: string;
  amount: Amount;
  /** The maximum number of withdrawals or purchases. */
  count: number;
  limitType: "OWN_ATM" | "REMOTE_ATM" | "OWN_POS" | "REMOTE_POS" | "ECOMMERCE" | (string & {});
  maxLimitAmount?: Amount;
}

export interface DebitCardLimits {
  branchId?: string;
  branchName?: string;
  debitCardLimit: DebitCardLimit[];
  debitCardInternationalLimit: DebitCardLimit[];
  totalAmountLimit?: Amount;
  totalAmountMaxLimit?: Amount;
}
