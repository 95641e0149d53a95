import { sumOf, unknownAmount } from "@/base-models/money";
import type { Answer, CallOptions } from "@/base-models/request";
import { baseService, fetchList, fetchRecord } from "@/base-models/service-base";
import type { Amount, Identifier } from "@/base-models/values";
import type { Account } from "@/records/accounts";

/** A credit card, as returned in lists. */
export interface ListedCreditCard {
  creditCard: Identifier;
  /** Any value other than `PRIMARY` stands for an add-on card. */
  cardType: "PRIMARY" | (string & {});
  /** `ACT`: active, `IAT`: not activated yet, `HTL`: hotlisted (blocked for good), `CLD`: closed. */
  cardStatus: "ACT" | "IAT" | "HTL" | "CLD";
  cardNickname?: string | null;
  ownerName: string;
  cardCurrency: string;
}

export interface CreditCardLimit {
  /** `CR`: the credit limit, `CA`: the part of it that can be used for cash. */
  type: "CR" | "CA";
  total: Amount;
  available: Amount;
}

/** Details that are only returned for a single card. */
interface CardDetails {
  isInternationalUsageAllowed: boolean;

  // The following members are optional: some banks don't return them.
  cardProduct?: "GOLD" | "PLATINUM";
  expiryDate?: string;
  billingCycleDay?: number;
  /** True if the customer wants a new card when this one expires, false if not. Missing if the customer hasn't decided. */
  renewal?: boolean;
  /** The amount due according to the last statement. Add-on cards are billed with the primary card. */
  totalAmountDue?: Amount;
  minimumAmountDue?: Amount;
  paymentDueDate?: string;
  /** The amount that the bank owes the customer, e.g. after a merchant's refund or an overpayment. */
  creditBalance?: Amount;
}

/** A credit card with its details and limits. */
export interface CreditCardRecord extends ListedCreditCard, CardDetails {
  limits: readonly CreditCardLimit[];
}

/** A credit card that was chosen from the customer's own. */
export type CreditCard = CardAccount & CreditCardRecord;

export const isActiveCard = ({ cardStatus }: Pick<ListedCreditCard, "cardStatus">) => cardStatus === "ACT";

/** True if the card is hotlisted or closed. Another card may have taken over its limit and its bill. */
export const isCardOver = ({ cardStatus }: Pick<ListedCreditCard, "cardStatus">) => cardStatus === "HTL" || cardStatus === "CLD";

export const isPrimaryCard = ({ cardType }: Pick<ListedCreditCard, "cardType">) => cardType === "PRIMARY";

type Spent = Pick<CreditCardRecord, "limits" | "cardCurrency">;

export const cardLimitOf = ({ limits }: Pick<Spent, "limits">, type: CreditCardLimit["type"]) =>
  limits.find((limit) => limit.type === type);

/** Returns the current debt on a card, i.e. the used part of its credit limit. The amount is unknown if the bank returns no such limit. */
export function cardDebt({ limits, cardCurrency: currency }: Spent): Amount {
  const limit = cardLimitOf({ limits }, "CR");
  return limit ? { amount: sumOf([limit.total.amount, -limit.available.amount], currency), currency } : unknownAmount(currency);
}

export const hasCardDebt = (card: Spent) => cardDebt(card).amount > 0;

/** True if there is a bill to pay for this card. Add-on cards have none, hotlisted and closed cards only while there is a debt. */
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

/** Completes a card from the list with its details and limits, which are read separately. */
export async function wholeCard<Card extends ListedCreditCard>(card: Card): Promise<Card & CreditCardRecord> {
  const { value } = card.creditCard;
  const [details, limits] = await Promise.all([fetchDetails(value), fetchLimits(value)]);
  return { ...details, ...card, limits };
}

/** Reads the card with this ID, even if the list of cards doesn't contain it. */
export async function fetchCreditCard(creditCardId: string): Promise<CreditCardRecord> {
  const { creditcards = [] } = await fetchCreditCards();
  const listed = creditcards.find(({ creditCard }) => creditCard.value === creditCardId);
  return wholeCard(listed ?? ({ creditCard: { value: creditCardId, displayValue: "" } } as ListedCreditCard));
}

/** The new status of a card (`ACT`: active, `HTL`: hotlisted, `CLD`: closed) with the reason. */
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

/** The response to a request about a card. It contains a number if the bank completes the request later. */
export type CreditCardRequest = Answer<{ serviceID?: string }>;

/** Changes a card's status. Activating, hotlisting and closing a card share this address, and differ only in what is sent. */
export const updateCardStatus = ({
  creditCardId,
  ...change
}: CardStatusChange & { creditCardId: Identifier }): Promise<CreditCardRequest> =>
  baseService.update({ url: "accounts/cards/credit/{creditCardId}/status", body: change }, { creditCardId: creditCardId.value });

/** The registration of a card whose bill can be paid from an account. With a standing instruction, the bank pays the bill automatically. */
export interface CardRegistration {
  creditCard: Identifier;
  accountId: Identifier;
  standingInstruction: boolean;
  validFrom?: string;
  validTo?: string;
  maximumAmount?: Amount;
}

/** A registration, as stored at the bank. */
export interface RegisteredCard extends CardRegistration {
  registrationId: string;
  customerName: string;
  status: "PENDING" | "ACTIVE" | "CLOSED";
  registrationDate: string;
  deregistrationDate?: string;
}

/** A card in the form of an account. */
export interface CardAccount extends Account {
  associatedParty?: string;
}

/** Converts the bank's list of credit cards into options, either all cards or only those that `keep` accepts. */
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
