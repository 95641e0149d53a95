import { sumOf, unknownAmount } from "@/base-models/money";
import type { Answer, CallOptions } from "@/base-models/request";
import { baseService, fetchList, fetchRecord } from "@/base-models/service-base";
import type { Amount, Identifier } from "@/base-models/values";
import type { Account } from "@/records/accounts";

/** A card as a list tells of it. */
export interface ListedCreditCard {
  creditCard: Identifier;
  /** Any other value than "PRIMARY" is an add-on card. */
  cardType: "PRIMARY" | (string & {});
  /** Active, not activated yet, blocked for good, closed. */
  cardStatus: "ACT" | "IAT" | "HTL" | "CLD";
  cardNickname?: string | null;
  ownerName: string;
  cardCurrency: string;
}

export interface CreditCardLimit {
  /** What may be spent, and what of it in cash. */
  type: "CR" | "CA";
  total: Amount;
  available: Amount;
}

/** What the card's own address tells besides. */
interface CardDetails {
  isInternationalUsageAllowed: boolean;

  // Not every bank tells the rest, nor is any of it needed.
  cardProduct?: "GOLD" | "PLATINUM";
  expiryDate?: string;
  billingCycleDay?: number;
  /** Whether another card is to follow once this one expires, if the customer has said so. */
  renewal?: boolean;
  /** What the last statement asks for. An add-on card's bill is the primary card's. */
  totalAmountDue?: Amount;
  minimumAmountDue?: Amount;
  paymentDueDate?: string;
  /** What the bank owes the customer instead, after a refund by a merchant or a payment of too much. */
  creditBalance?: Amount;
}

/** A card with all that is told of it. */
export interface CreditCardRecord extends ListedCreditCard, CardDetails {
  limits: readonly CreditCardLimit[];
}

/** A card that was chosen of the customer's own. */
export type CreditCard = CardAccount & CreditCardRecord;

export const isActiveCard = ({ cardStatus }: Pick<ListedCreditCard, "cardStatus">) => cardStatus === "ACT";

/** Blocked or closed for good: another card may have taken over its limit and its bill. */
export const isCardOver = ({ cardStatus }: Pick<ListedCreditCard, "cardStatus">) => cardStatus === "HTL" || cardStatus === "CLD";

export const isPrimaryCard = ({ cardType }: Pick<ListedCreditCard, "cardType">) => cardType === "PRIMARY";

type Spent = Pick<CreditCardRecord, "limits" | "cardCurrency">;

export const cardLimitOf = ({ limits }: Pick<Spent, "limits">, type: CreditCardLimit["type"]) =>
  limits.find((limit) => limit.type === type);

/** All that is owed by now: what is spent of the limit. */
export function cardDebt({ limits, cardCurrency: currency }: Spent): Amount {
  const limit = cardLimitOf({ limits }, "CR");
  return limit ? { amount: sumOf([limit.total.amount, -limit.available.amount], currency), currency } : unknownAmount(currency);
}

export const hasCardDebt = (card: Spent) => cardDebt(card).amount > 0;

/** Whether there is a bill to pay by this card: that of a card that is over, only while something is owed. */
export const hasCardBill = (card: CreditCardRecord) => isPrimaryCard(card) && (!isCardOver(card) || hasCardDebt(card));

export interface CreditCardList {
  creditcards?: ListedCreditCard[];
  associatedParty: string;
}

const samples = "design-dashboard/data";
const ownSamples = `${samples}/accounts/financial-summary`;

export const fetchCreditCards = (sample = "accounts/financial-summary/cards", how?: CallOptions): Promise<CreditCardList> =>
  baseService.fetchWidget({ url: "accounts/cards/credit?expand=ALL", ...how, mockedUrl: `${samples}/${sample}` });

const fetchDetails = (creditCardId: string): Promise<CardDetails> =>
  fetchRecord("creditCard", { url: "accounts/cards/credit/{creditCardId}", mockedUrl: `${ownSamples}/card` }, { creditCardId });

const fetchLimits = (creditCardId: string): Promise<CreditCardLimit[]> =>
  fetchList("limitDTO", { url: "accounts/cards/credit/{creditCardId}/limit", mockedUrl: `${ownSamples}/card-limits` }, { creditCardId });

/** A listed card with what its own addresses tell: how it may be used, what is left of its limits, what its bill asks for. */
export async function wholeCard<Card extends ListedCreditCard>(card: Card): Promise<Card & CreditCardRecord> {
  const { value } = card.creditCard;
  const [details, limits] = await Promise.all([fetchDetails(value), fetchLimits(value)]);
  return { ...details, ...card, limits };
}

/** The card that a request names. */
export async function fetchCreditCard(creditCardId: string): Promise<CreditCardRecord> {
  const { creditcards = [] } = await fetchCreditCards();
  const listed = creditcards.find(({ creditCard }) => creditCard.value === creditCardId);
  return wholeCard(listed ?? ({ creditCard: { value: creditCardId, displayValue: "" } } as ListedCreditCard));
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
  baseService.update({ url: "accounts/cards/credit/{creditCardId}/status", body: change }, { creditCardId: creditCardId.value });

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

/** Credit cards to choose from: all of them, or those that `keep` lets pass. */
export const listedCreditCards =
  (keep: (card: ListedCreditCard) => boolean = () => true) =>
  ({ creditcards = [], associatedParty }: CreditCardList): (CardAccount & ListedCreditCard)[] =>
    creditcards.filter(keep).map((card) => ({
      ...card,
      id: card.creditCard,
      partyName: card.ownerName,
      accountNickname: card.cardNickname,
      currencyCode: card.cardCurrency,
      module: "CON",
      associatedParty,
    }));
