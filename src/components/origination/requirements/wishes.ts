import { type MilitaryStatus, newMilitaryStatus } from "../military-status";
import type { StepContext } from "../step";

/** What differs from product to product, and from market to market. */
type RequirementQuestion = "term" | "purpose" | "frequency" | "price" | "promoCode" | "coApplicant" | "relation" | "service";

export interface RequirementSettings {
  /** What is asked, where the product has it. */
  asks: readonly RequirementQuestion[];
  /** A co-applicant who is a customer confirms by a code that he takes part. Then the application begins with what the bank knows of him. */
  customers: boolean;
  /** The loan pays for the purchase alone: it can't be larger than what is left to pay. */
  limited?: boolean;
  /** The bank keeps the currency by itself, too, not only with each amount. */
  ownCurrency?: boolean;
}

export type AskingWishes = StepContext<RequirementSettings>;

/** What somebody applies for. */
export interface Wishes {
  currency: string;
  amount: number | null;
  /** A deposit's may have days, once they were said where it is funded. */
  tenure: { years: number | null; months: number | null; days?: number | null };
  purpose: string;
  /** Such as "Home": the kind of purpose, by which the bank names the application. */
  purposeType: string;
  purchasePrice: number | null;
  paysDown: boolean;
  downPayment: number | null;
  frequency: string;
  /** 1 where two apply together. */
  noOfCoApplicants: number;
  /** What the co-applicant is to whoever began the application. */
  relation: string;
  promoCode: string;
  military: MilitaryStatus;
  customer: Customer;
}

/** A co-applicant whom the bank knows. */
export interface Customer {
  existing: boolean;
  userId: string;
  channels: ("email" | "sms")[];
  /** The number under which the bank has confirmed him. */
  partyId: string;
}

export const newCustomer = (): Customer => ({ existing: false, userId: "", channels: [], partyId: "" });

export const newWishes = ({ application }: AskingWishes): Wishes => ({
  currency: application.currency,
  amount: null,
  tenure: { years: null, months: null },
  purpose: "",
  purposeType: "",
  purchasePrice: null,
  paysDown: false,
  downPayment: null,
  frequency: "",
  noOfCoApplicants: 0,
  relation: "",
  promoCode: "",
  military: newMilitaryStatus(),
  customer: newCustomer(),
});

export const isLoan = ({ application }: AskingWishes): boolean => application.productClassName === "LOANS";

/** An account that is opened without money yet only has a currency and its holders. */
export const isAccount = ({ application }: AskingWishes): boolean => application.productClassName === "CASA";

export function isAsked(question: RequirementQuestion, about: AskingWishes): boolean {
  const applies = {
    term: !isAccount(about),
    purpose: isLoan(about),
    frequency: isLoan(about),
    price: isLoan(about) && about.application.productType.startsWith("AUTO"),
    promoCode: true,
    coApplicant: true,
    relation: true,
    service: true,
  };
  return applies[question] && about.settings.asks.includes(question);
}
