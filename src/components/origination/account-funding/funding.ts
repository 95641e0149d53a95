import type { Account } from "@/framework/elements/api/accounts/account";
import type { About } from "../step";

export const sources = ["DDAO", "COLL", "CARD_CREDIT", "CARD_DEBIT", "LATER"] as const;
export type Source = (typeof sources)[number];

export interface Settings {
  /** Whether the account may be opened without money. */
  later: boolean;
}

export type Asking = About<Settings>;

export interface Card {
  cardType: string;
  cardName: string;
  aanNumber: string;
  expiryMonth: number | null;
  expiryYear: number | null;
  cvv: string;
}

/** How the numbers of a kind of card are written: 9 stands for a digit. */
export interface CardFormat {
  code: string;
  description: string;
  groups: readonly number[];
}

export interface Funding {
  fundingType: Source | "";
  account: Account | null;
  initialAmount: { amount: number | null; currency: string };
  card: Card;
  /** The card that the bank has been told of, as it may be shown. Its data don't stay here. */
  held: string;
}

export const newCard = (): Card => ({ cardType: "", cardName: "", aanNumber: "", expiryMonth: null, expiryYear: null, cvv: "" });

export const newFunding = ({ application: { currency, requirements } }: Asking): Funding => ({
  fundingType: "",
  account: null,
  initialAmount: { amount: requirements?.requestedAmount?.amount ?? null, currency },
  card: newCard(),
  held: "",
});

export const isCard = ({ fundingType }: Pick<Funding, "fundingType">): boolean => fundingType.startsWith("CARD");

/** Only customers have accounts to pay from. */
export const sourcesFor = ({ application: { userId }, settings: { later } }: Asking): Source[] =>
  sources.filter((source) => (source === "LATER" ? later : userId || source.startsWith("CARD")));

/** What was entered for another source doesn't count any more. */
export function changeSource(funding: Funding): void {
  Object.assign(funding, { account: null, card: newCard(), held: "" });
  if (funding.fundingType === "LATER") funding.initialAmount.amount = null;
}
