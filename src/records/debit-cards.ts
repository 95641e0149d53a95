import type { Answer, Request } from "@/base-models/request";
import { baseService, fetchList } from "@/base-models/service-base";
import type { Amount, Identifier } from "@/base-models/values";
import type { DeliveryRequest } from "@/records/locations";

/** A card with another one is shown, and offered for nothing that takes a usable card. */
export type DebitCardStatus = "ACTIVE" | "ISSUED" | "INACTIVE" | "HOTLISTED" | (string & {});

/** A card of a current or savings account, as the bank lists it and as every screen of a card is opened with it. */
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
  /** Nothing where the bank doesn't say whether it works abroad. */
  isInternationalUsage?: boolean | null;
  cardNickname?: string | null;
}

/** A card that can be used: neither blocked for a time nor for good. */
export const isUsableDebitCard = ({ cardStatus }: Pick<DebitCard, "cardStatus">): boolean =>
  cardStatus === "ACTIVE" || cardStatus === "ISSUED";

export const fetchDebitCards = (accountId: string): Promise<readonly DebitCard[]> =>
  fetchList("debitCardDetails", { url: "accounts/demandDeposit/{accountId}/debitCards" }, { accountId });

/** The keys of a card, for the addresses of its resources. */
export const debitCardKeys = ({ accountId, cardNo }: Pick<DebitCard, "accountId" | "cardNo">) => ({
  accountId: accountId.value,
  cardNo: cardNo.value,
});

/** A card as it is by now, and what the list doesn't tell of it. */
export const fetchDebitCard = (card: Pick<DebitCard, "accountId" | "cardNo">): Promise<DebitCard> =>
  baseService.fetch({ url: "accounts/demandDeposit/{accountId}/debitCards/{cardNo}" }, debitCardKeys(card));

/** The number under which the bank's staff completes what was asked. */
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

/** What may be taken out or spent in one way a day. */
export interface DebitCardLimit {
  unit?: string;
  amount: Amount;
  /** How often. */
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
