import type { EnteredAmount, Tenure } from "@/base-models/values";
import type { Account } from "@/records/accounts";
import type { StepContext } from "../step";

const sources = ["DDAO", "COLL", "CARD_CREDIT", "CARD_DEBIT", "LATER"] as const;
export type Source = (typeof sources)[number];

export interface FundingSettings {
  /** True if the account can be opened without money. */
  later: boolean;
  /** True if a deposit's terms are chosen in this step, which then also shows the interest rate. */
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

/** A type of card. `groups` are the lengths of the groups in its number, which the bank returns as `9999-9999-9999-9999`. */
export interface CardFormat {
  code: string;
  description: string;
  groups: readonly number[];
}

/** The terms of a deposit, with the interest rate that the bank has calculated. */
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
  /** True if the amount stored at the bank no longer matches the application. */
  outdated: boolean;
  card: Card;
  /**
   * Masked number of the card that was sent to the bank. Empty if there is none, or if another card is being entered. The card's other
   * details don't stay in the app.
   */
  held: string;
  /** The funding type that was saved together with that card. */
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

/** True if this step asks for a deposit's terms. In some markets, an earlier step does. */
export const hasTerms = (about: AskingFunding): boolean => about.settings.terms && isDeposit(about);

export const isCard = ({ fundingType }: Pick<Funding, "fundingType">): boolean => fundingType.startsWith("CARD");

/** Lists the possible sources of the first deposit. Only customers can pay from an account, and a term deposit can't be funded later. */
export function sourcesFor(about: AskingFunding): Source[] {
  const { application, settings } = about;
  const mayWait = settings.later && !isDeposit(about);
  return sources.filter((source) => (source === "LATER" ? mayWait : application.userId || source.startsWith("CARD")));
}

/**
 * Clears the entries that belong to the previous source. If the applicant has come back from the review, the card that they had entered is
 * kept.
 */
export function changeSource(funding: Funding, about: AskingFunding): void {
  Object.assign(funding, { account: null, ...(!about.changing && { card: newCard(), held: "" }) });
  const { initialAmount, fundingType } = funding;
  initialAmount.amount = fundingType === "LATER" ? null : (initialAmount.amount ?? newFunding(about).initialAmount.amount);
}
