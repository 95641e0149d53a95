import type { Identifier } from "@/framework/dashboard-context";
import type { Amount } from "../server/shape";
import { stored } from "../server/state";
import { accounts } from "./accounts";
import { branches } from "./branches";
import { months } from "./dates";
import { type Party, parties } from "./parties";

export interface DebitCard {
  accountId: Identifier;
  branchId: string;
  branchName: string;
  cardNo: Identifier;
  cardHolderName: string;
  cardNickname: string | null;
  expiryDate: string;
  cardStatus: "ISSUED" | "ACTIVE" | "INACTIVE";
  isInternationalUsage: boolean | null;
}

export interface CreditCard {
  creditCard: Identifier;
  /** The party that owns it. */
  partyId: string;
  ownerName: string;
  cardNickname?: string;
  cardType: "PRIMARY" | "ADDON";
  cardOwnershipType: "PRIMARY" | "ADDON";
  cardStatus: "ACT" | "IAT" | "HTL" | "CLD";
  cardCurrency: string;
  isInternationalUsageAllowed: boolean;
  /** What may be spent in all and in cash, and what is left of it. */
  limits: { type: "CR" | "CA"; total: Amount; available: Amount }[];
}

const masked = (number: string): Identifier => ({
  value: number,
  displayValue: `${number.slice(0, 4)} ${number.slice(4, 6)}XX XXXX ${number.slice(-4)}`,
});

/** One card for each open current or savings account. */
export const debitCards = stored((): DebitCard[] =>
  accounts
    .filter(({ type, status }) => type === "CSA" && status === "ACTIVE")
    .map(({ id, branchCode, partyName }) => ({
      accountId: id,
      branchId: branchCode,
      branchName: branches.find((branch) => branch.id === branchCode)?.branchName ?? "",
      cardNo: masked(`4000${id.value}`),
      cardHolderName: partyName.toUpperCase(),
      cardNickname: null,
      expiryDate: months(30),
      cardStatus: "ISSUED",
      isInternationalUsage: false,
    })),
);

/** What only a card's holder knows is the same for every card of the sandbox. */
export const secrets = { pin: "1234", cvv: "123" };

export function isHolder({ expiryDate }: DebitCard, pin: string, expiry: string): boolean {
  const [year = "", month] = expiryDate.split("-");
  return pin === secrets.pin && expiry === `${month}${year.slice(2)}`;
}

function creditCard(party: Party, number: string, limit: number, spent: number, more: Partial<CreditCard> = {}): CreditCard {
  const money = (amount: number) => ({ amount, currency: "INR" });
  return {
    creditCard: masked(number),
    partyId: party.id.value,
    ownerName: party.personalDetails.fullName,
    cardType: "PRIMARY",
    cardOwnershipType: "PRIMARY",
    cardStatus: "ACT",
    cardCurrency: "INR",
    isInternationalUsageAllowed: true,
    limits: [
      { type: "CR", total: money(limit), available: money(limit - spent) },
      { type: "CA", total: money(limit / 5), available: money(limit / 5) },
    ],
    ...more,
  };
}

export const creditCards = stored(() => [
  creditCard(parties.asha, "5100000000004121", 200_000, 34_650, { cardNickname: "Travel" }),
  creditCard(parties.asha, "5100000000004139", 200_000, 34_650, { cardType: "ADDON", cardOwnershipType: "ADDON" }),
  creditCard(parties.asha, "5100000000004147", 80_000, 0, { cardStatus: "IAT" }),
  creditCard(parties.ravi, "5100000000005276", 150_000, 12_800),
]);
