import { createHash } from "node:crypto";
import type { Amount, Identifier } from "@/base-models/values";
import type { ListedCreditCard } from "@/records/credit-cards";
import type { DebitCard as AppDebitCard } from "@/records/debit-cards";
import { refuse } from "../server/refusal";
import { lasting, stored } from "../server/state";
import { type Account, accounts } from "./accounts";
import { branches } from "./branches";
import { months } from "./dates";
import { numberOf, type Party, parties } from "./parties";

export type DebitCardType = "SILVER" | "GOLD" | "PLATINUM" | "CORAL" | "VIRTUAL";

export interface DebitCard extends AppDebitCard {
  cardHolderName: string;
  cardType: DebitCardType;
  /** An inactive card is blocked for a time, a hotlisted one for good. */
  cardStatus: "ISSUED" | "ACTIVE" | "INACTIVE" | "HOTLISTED";
}

export interface CreditCard extends ListedCreditCard {
  /** The party that owns it. */
  partyId: string;
  cardType: "PRIMARY" | "ADDON";
  cardOwnershipType: "PRIMARY" | "ADDON";
  /** Missing if the card is neither of these. */
  cardProduct?: "GOLD" | "PLATINUM";
  expiryDate: string;
  isInternationalUsageAllowed: boolean;
  /** The limits for all spending (`CR`) and for cash (`CA`): in total, what is left, and the most to which the customer can raise it. */
  limits: { type: "CR" | "CA"; total: Amount; available: Amount; maximum: Amount }[];
  /** Cards with the same one share their limits and their bill. */
  billId: string;
  /** True if another card has taken over this one's limits and bill. */
  replaced?: boolean;
  /** True if the customer wants a new card when this one expires. Missing until they have decided. */
  renewal?: boolean;
  /** The day of the month on which the statement is closed. */
  billingCycleDay: number;
}

/**
 * The key that is sent instead of a card's number. It's calculated from the number, so that a card can be found by the number that a user
 * types.
 */
export const keyOf = (number: string): string => createHash("sha256").update(number).digest("hex").slice(0, 16);

export const maskedCard = (number: string): Identifier => ({
  value: keyOf(number),
  displayValue: `${number.slice(0, 4)} ${number.slice(4, 6)}XX XXXX ${number.slice(-4)}`,
});

const debitCardTypes: Record<string, DebitCardType> = { "100100004121": "GOLD", "100300009001": "PLATINUM" };

export const newDebitCard = (account: Account, number: string, more: Partial<DebitCard> = {}): DebitCard => ({
  accountId: account.id,
  branchId: account.branchCode,
  branchName: branches.find(({ id }) => id === account.branchCode)?.branchName ?? "",
  cardNo: maskedCard(number),
  cardHolderName: account.partyName.toUpperCase(),
  cardNickname: null,
  cardType: debitCardTypes[account.id.value] ?? "SILVER",
  validFrom: months(-30),
  expiryDate: months(30),
  cardStatus: "ISSUED",
  isInternationalUsage: false,
  ...more,
});

/** One card for each active current or savings account, and two blocked ones. For one of these, it isn't known if it works abroad. */
export const debitCards = stored((): DebitCard[] => {
  const open = accounts.filter(({ type, status }) => type === "CSA" && status === "ACTIVE");
  const salary = accounts.find(({ id }) => id.value === "A4122")!;
  return [
    ...open.map((account) => newDebitCard(account, `4000${numberOf(account.id)}`)),
    newDebitCard(salary, "4100100100004122", { cardStatus: "INACTIVE", cardNickname: "Holidays", isInternationalUsage: true }),
    newDebitCard(salary, "4200100100004122", { cardStatus: "HOTLISTED", isInternationalUsage: null }),
  ];
});

/** The masked number of the card with this key. Undefined if there is none. */
export const cardNamed = (key: unknown): Identifier | undefined =>
  [...creditCards.map(({ creditCard }) => creditCard), ...debitCards.map(({ cardNo }) => cardNo)].find(({ value }) => value === key);

/** True if the credit or debit card with this key is blocked, if only for a time, or cancelled. */
export const isUnusable = (key: unknown): boolean =>
  creditCards.some(({ creditCard, cardStatus }) => creditCard.value === key && (cardStatus === "HTL" || cardStatus === "CLD")) ||
  debitCards.some((card) => card.cardNo.value === key && isBlocked(card));

/** The reasons for blocking a card permanently. */
export const hotlistReasons = {
  O: "Other",
  L: "Lost",
  S: "Stolen",
  F: "Fraud Suspected",
  D: "Damaged",
  COWN: "Captured in own ATM",
  COTH: "Captured in other ATM",
};

/** The PIN and CVV of all cards in the sandbox. A customer can change the PIN. */
export const secrets = { pin: "1234", cvv: "123" };

/** Changed PINs, by the card's key. */
export const pins = stored(() => new Map<string, string>());

/** The expiry date as printed on the card: MMYY. */
export const expiryOf = ({ expiryDate }: { expiryDate: string }): string => expiryDate.slice(5, 7) + expiryDate.slice(2, 4);

export const pinOf = ({ cardNo }: DebitCard): string => pins.get(cardNo.value) ?? secrets.pin;

export const isBlocked = ({ cardStatus }: DebitCard): boolean => cardStatus === "INACTIVE" || cardStatus === "HOTLISTED";

const wrongProofs = lasting(() => new Map<string, number>());

/** True after three wrong attempts in a row. PINs are short and could be guessed, so not even the right one is accepted any more. */
const isGuessed = ({ value }: Identifier): boolean => (wrongProofs.get(value) ?? 0) >= 3;

export function proves(card: Identifier, isRight: boolean): boolean {
  if (isGuessed(card)) return false;
  wrongProofs.set(card.value, isRight ? 0 : (wrongProofs.get(card.value) ?? 0) + 1);
  return isRight;
}

const wrongDetails = () => refuse("PERN_CRD_0001", "These card details are incorrect.");

/** Refuses wrong card details and, after three wrong attempts, right ones, too. */
export function prove(card: Identifier, isRight: boolean, refuseWrong: () => never = wrongDetails): void {
  if (isGuessed(card)) refuse("PERN_CRD_0002", "These details were incorrect too many times. Please call your branch.");
  if (!proves(card, isRight)) refuseWrong();
}

/** True if PIN and expiry date prove who holds the card. A blocked card proves nothing, because it may be stolen. */
export const isHolder = (card: DebitCard, pin: string, expiry: string): boolean =>
  !isBlocked(card) && proves(card.cardNo, pin === pinOf(card) && expiry === expiryOf(card));

export const newCreditCard = (party: Party, number: string, limit: number, more: Partial<CreditCard> = {}): CreditCard => {
  const money = (amount: number) => ({ amount, currency: more.cardCurrency ?? "INR" });
  const share = (type: "CR" | "CA", amount: number) => ({
    type,
    total: money(amount),
    available: money(amount),
    maximum: money(amount * 1.5),
  });
  return {
    creditCard: maskedCard(number),
    partyId: party.id.value,
    ownerName: party.personalDetails.fullName,
    cardType: "PRIMARY",
    cardOwnershipType: "PRIMARY",
    cardProduct: "GOLD",
    cardStatus: "ACT",
    cardCurrency: "INR",
    expiryDate: months(20),
    isInternationalUsageAllowed: true,
    limits: [share("CR", limit), share("CA", limit / 5)],
    billId: `BILL${number.slice(-4)}`,
    billingCycleDay: 15,
    ...more,
  };
};

export const creditCards = stored(() => [
  newCreditCard(parties.asha, "5100000000004121", 200_000, { cardNickname: "Travel", cardProduct: "PLATINUM" }),
  newCreditCard(parties.asha, "5100000000004139", 200_000, { cardType: "ADDON", cardOwnershipType: "ADDON", billId: "BILL4121" }),
  newCreditCard(parties.asha, "5100000000004147", 80_000, { cardStatus: "IAT" }),
  newCreditCard(parties.ravi, "5100000000005276", 150_000),
  newCreditCard(parties.company, "5100000000009018", 500_000, { cardProduct: "PLATINUM" }),
]);
