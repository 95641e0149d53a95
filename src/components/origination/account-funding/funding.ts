import type { EnteredAmount, Tenure } from "@/base-models/values";
import type { Account } from "@/records/accounts";
import type { StepContext } from "../step";

const sources = ["DDAO", "COLL", "CARD_CREDIT", "CARD_DEBIT", "LATER"] as const;
export type Source = (typeof sources)[number];

export interface FundingSettings {
  /** Whether the account may be opened without money. */
  later: boolean;
  /** Whether a deposit's terms are settled here, with what it yields. */
  terms: boolean;
}

export type AskingFunding = StepContext<FundingSettings>;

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

/** The terms of a deposit, and what the bank has reckoned of them. */
export interface Deposit {
  tenure: Tenure;
  /** How often interest is paid out. */
  frequency: string;
  simulationId: string;
  interestRate: number | null;
}

export interface Funding {
  fundingType: Source | "";
  account: Account | null;
  initialAmount: EnteredAmount;
  /** The bank has been told of another amount, which doesn't hold any more. */
  outdated: boolean;
  card: Card;
  /** The card that the bank has been told of, as it may be shown. Its data don't stay here. */
  held: string;
  /** What kind of card that is. */
  heldFor: Source | "";
  deposit: Deposit;
}

export const newCard = (): Card => ({ cardType: "", cardName: "", aanNumber: "", expiryMonth: null, expiryYear: null, cvv: "" });

export const newFunding = ({ application: { currency, requirements } }: AskingFunding): Funding => ({
  fundingType: "",
  account: null,
  initialAmount: { amount: requirements?.requestedAmount?.amount ?? null, currency },
  outdated: false,
  card: newCard(),
  held: "",
  heldFor: "",
  deposit: {
    tenure: { years: null, months: null, days: null, ...requirements?.requestedTenure },
    frequency: requirements?.frequency ?? "",
    simulationId: "",
    interestRate: null,
  },
});

export const isDeposit = ({ application }: AskingFunding): boolean => application.productClassName === "TERM_DEPOSITS";

/** Whether a deposit's terms are asked for. Elsewhere they are settled before. */
export const hasTerms = (about: AskingFunding): boolean => about.settings.terms && isDeposit(about);

export const isCard = ({ fundingType }: Pick<Funding, "fundingType">): boolean => fundingType.startsWith("CARD");

/** Only customers have accounts to pay from, and without money there is no deposit. */
export function sourcesFor(about: AskingFunding): Source[] {
  const { application, settings } = about;
  const mayWait = settings.later && !isDeposit(about);
  return sources.filter((source) => (source === "LATER" ? mayWait : application.userId || source.startsWith("CARD")));
}

/** What was entered for another source doesn't count any more. Whoever has come back from the review finds the card again that he had entered. */
export function changeSource(funding: Funding, about: AskingFunding): void {
  Object.assign(funding, { account: null, ...(!about.changing && { card: newCard(), held: "" }) });
  const { initialAmount, fundingType } = funding;
  initialAmount.amount = fundingType === "LATER" ? null : (initialAmount.amount ?? newFunding(about).initialAmount.amount);
}
