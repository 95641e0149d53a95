import { type MilitaryStatus, newMilitaryStatus } from "../military-status";
import type { StepContext } from "../step";

/** Questions that depend on the product and the market. */
type RequirementQuestion = "term" | "purpose" | "frequency" | "price" | "promoCode" | "coApplicant" | "relation" | "service";

export interface RequirementSettings {
  /** The questions that are asked, if the product has them. */
  asks: readonly RequirementQuestion[];
  /**
   * True if existing customers can confirm with a code that they are co-applicants. The application then starts with the details that the
   * bank knows about them.
   */
  customers: boolean;
  /** True if the loan can't be larger than the price less the down payment. */
  limited?: boolean;
  /** True if the bank also stores the currency separately, not only in each amount. */
  ownCurrency?: boolean;
}

export type AskingWishes = StepContext<RequirementSettings>;

/** The requirements that are entered in the form. */
export interface Wishes {
  currency: string;
  amount: number | null;
  /** A deposit's term can have days if they were entered in the funding step. */
  tenure: { years: number | null; months: number | null; days?: number | null };
  purpose: string;
  /** The type of purpose, e.g. `Home`. The bank uses it to name the application. */
  purposeType: string;
  purchasePrice: number | null;
  paysDown: boolean;
  downPayment: number | null;
  frequency: string;
  /** 1 if there is a co-applicant, otherwise 0. */
  noOfCoApplicants: number;
  /** The co-applicant's relationship to the primary applicant, as a code. */
  relation: string;
  promoCode: string;
  military: MilitaryStatus;
  customer: Customer;
}

/** A co-applicant who may be an existing customer. */
export interface Customer {
  existing: boolean;
  userId: string;
  channels: ("email" | "sms")[];
  /** The customer's ID. Empty until they have confirmed with a code. */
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

/** True for an account that is opened without an amount. Only its currency and holders are asked for. */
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
