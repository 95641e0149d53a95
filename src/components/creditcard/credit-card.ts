import { baseService } from "@/framework/base-models/service-base";
import type { AccountInputProps } from "@/framework/elements/api/accounts/account-input";
import { type CardAccount, creditCards, type ListedCreditCard } from "@/framework/elements/api/accounts/payment-sources";
import type { Amount, Identifier } from "@/records/values";

export interface Limit {
  /** What may be spent, and what of it in cash. */
  type: "CR" | "CA";
  total: Amount;
  available: Amount;
  /** How far the customer may raise it. */
  maximum?: Amount;
}

/** A card as the bank tells of it, in lists too. */
export interface CardRecord extends ListedCreditCard {
  /** Any other value than "PRIMARY" is an add-on card. */
  cardOwnershipType: "PRIMARY" | (string & {});
  cardProduct?: "GOLD" | "PLATINUM";
  expiryDate?: string;
  isInternationalUsageAllowed: boolean;
  limits?: Limit[];
  billingCycleDay?: number;
  /** What the last statement asks for. An add-on card's bill is the primary card's. */
  totalAmountDue?: Amount;
  minimumAmountDue?: Amount;
  paymentDueDate?: string;
  /** All that is owed by now. */
  amountOutstanding?: Amount;
  /** What the bank owes the customer instead, after a refund by a merchant or a payment of too much. */
  creditBalance?: Amount;
}

/** A card that was chosen of the customer's own. */
export type CreditCard = CardAccount & CardRecord;

/** What every screen of a card may be opened with. */
export interface OfCard {
  id?: Identifier;
}

/** How the customer's cards are listed: all of them, or those that `keep` lets pass. Those that are over come last. */
export const cardList = (keep?: (card: CardRecord) => boolean) => {
  const parse = creditCards(keep as Parameters<typeof creditCards>[0]);
  return {
    customURL: "cards/credit?expand=ALL",
    parser: (answer) => (parse(answer) as CreditCard[]).sort((a, b) => Number(isOver(a)) - Number(isOver(b))),
  } as Pick<AccountInputProps<CreditCard>, "customURL" | "parser">;
};

export const isActive = ({ cardStatus }: Pick<CardRecord, "cardStatus">) => cardStatus === "ACT";
/** Blocked or closed for good: another card may have taken over its limit and its bill. */
export const isOver = ({ cardStatus }: Pick<CardRecord, "cardStatus">) => cardStatus === "HTL" || cardStatus === "CLD";
export const isPrimary = ({ cardOwnershipType }: Pick<CardRecord, "cardOwnershipType">) => cardOwnershipType === "PRIMARY";

/** Whether there is a bill to pay by this card: that of a card that is over, only while something is owed. */
export const hasBill = (card: CardRecord) => isPrimary(card) && (!isOver(card) || !!card.amountOutstanding?.amount);

export const fetchCreditDetails = (creditCardId: string): Promise<{ creditCard: CardRecord; associatedParty: string }> =>
  baseService.fetch({ url: "accounts/cards/credit/{creditCardId}" }, { creditCardId });

export const limitOf = ({ limits }: Pick<CardRecord, "limits">, type: Limit["type"]) => limits?.find((limit) => limit.type === type);
