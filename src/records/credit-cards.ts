import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import type { Account } from "@/records/accounts";
import type { Amount, Identifier } from "@/records/values";

export interface CreditCardLimit {
  /** What may be spent, and what of it in cash. */
  type: "CR" | "CA";
  total: Amount;
  available: Amount;
  /** How far the customer may raise it. */
  maximum?: Amount;
}

/** A card as the bank tells of it, in lists too. */
export interface CreditCardRecord extends ListedCreditCard {
  /** Any other value than "PRIMARY" is an add-on card. */
  cardOwnershipType: "PRIMARY" | (string & {});
  cardProduct?: "GOLD" | "PLATINUM";
  expiryDate?: string;
  isInternationalUsageAllowed: boolean;
  limits?: CreditCardLimit[];
  billingCycleDay?: number;
  /** Whether another card is to follow once this one expires, if the customer has said so. */
  renewal?: boolean;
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
export type CreditCard = CardAccount & CreditCardRecord;

export const isActiveCard = ({ cardStatus }: Pick<CreditCardRecord, "cardStatus">) => cardStatus === "ACT";

/** Blocked or closed for good: another card may have taken over its limit and its bill. */
export const isCardOver = ({ cardStatus }: Pick<CreditCardRecord, "cardStatus">) => cardStatus === "HTL" || cardStatus === "CLD";

export const isPrimaryCard = ({ cardOwnershipType }: Pick<CreditCardRecord, "cardOwnershipType">) => cardOwnershipType === "PRIMARY";

/** Whether there is a bill to pay by this card: that of a card that is over, only while something is owed. */
export const hasCardBill = (card: CreditCardRecord) => isPrimaryCard(card) && (!isCardOver(card) || owesOnCard(card));

export const owesOnCard = ({ amountOutstanding }: Pick<CreditCardRecord, "amountOutstanding">) => !!amountOutstanding?.amount;

export const fetchCreditCard = (creditCardId: string): Promise<{ creditCard: CreditCardRecord; associatedParty: string }> =>
  baseService.fetch({ url: "accounts/cards/credit/{creditCardId}" }, { creditCardId });

export const cardLimitOf = ({ limits }: Pick<CreditCardRecord, "limits">, type: CreditCardLimit["type"]) =>
  limits?.find((limit) => limit.type === type);

export interface ListedCreditCard {
  creditCard: Identifier;
  cardType: "PRIMARY" | (string & {});
  cardStatus: "ACT" | "IAT" | "HTL" | "CLD";
  cardNickname?: string | null;
  ownerName: string;
  cardCurrency: string;
}

/** A card's new status with its reason: active, hotlisted or closed. */
export interface CardStatusChange {
  statusType: "ACT" | "HTL" | "CLD";
  statusUpdateReason: {
    activateReason?: string;
    hotlistReason?: string;
    cancelReason?: string;
    /** The reason in the customer's own words. */
    reasonDesc?: string;
    comment?: string;
  };
}

/** A card request that the bank fulfils later has a number. */
export type CreditCardRequest = Answer<{ serviceID?: string }>;

/** All changes of a card's status go to one place: only what is sent tells them apart. */
export const updateCardStatus = ({
  creditCardId,
  ...change
}: CardStatusChange & { creditCardId: Identifier }): Promise<CreditCardRequest> =>
  baseService.update(
    { url: "accounts/cards/credit/{creditCardId}/status", data: JSON.stringify(change) },
    { creditCardId: creditCardId.value },
  );

/** A card whose bill may be paid from an account, by the bank itself where it has a standing instruction. */
export interface CardRegistration {
  creditCard: Identifier;
  accountId: Identifier;
  standingInstruction: boolean;
  validFrom?: string;
  validTo?: string;
  maximumAmount?: Amount;
}

/** As the bank keeps it. */
export interface RegisteredCard extends CardRegistration {
  registrationId: string;
  customerName: string;
  status: "PENDING" | "ACTIVE" | "CLOSED";
  registrationDate: string;
  deregistrationDate?: string;
}

/** A card among accounts. */
export interface CardAccount extends Account {
  associatedParty?: string;
}

interface CreditCardList {
  creditcards?: ListedCreditCard[];
  associatedParty: string;
}

/** Credit cards to choose from: all of them, or those that `keep` lets pass. */
export const listedCreditCards =
  (keep: (card: ListedCreditCard) => boolean = () => true) =>
  ({ creditcards = [], associatedParty }: CreditCardList): CardAccount[] =>
    creditcards.filter(keep).map((card) => ({
      ...card,
      id: card.creditCard,
      partyName: card.ownerName,
      accountNickname: card.cardNickname,
      currencyCode: card.cardCurrency,
      module: "CON",
      associatedParty,
    }));
