import type { Amount } from "@/base-models/values";
import type { LoanOffer as AppLoanOffer, OfferedTerms } from "@/records/applications";
import { loanMonths } from "@/records/loan-term";
import { local } from "../../data/market";
import { productGroups } from "../../products/data/product-catalogue";
import { findOrRefuse } from "../../server/records";
import { stored } from "../../server/state";
import { recordsOf, type Submission } from "./submissions";

/** The requirements that the steps of an application have sent. */
export interface Wanted {
  currency?: string;
  requestedAmount?: Amount;
  requestedTenure?: { years?: number; months?: number; days?: number };
  noOfCoApplicants?: number;
  purpose?: { code?: string };
  /** True if the applicant only asks whether the bank would lend. */
  inPrincipalApproval?: boolean;
  /** How often a loan is paid back, or a deposit's interest paid out. */
  frequency?: string;
  vehicleDetails?: { purchasePrice?: Amount; collateralId?: string };
}

export const wantedOf = (submission: Submission): Wanted => recordsOf<Wanted>(submission, "loanApplications") ?? {};

/** How often a loan can be repaid. Small or short loans are repaid monthly, and yearly payments need a term of at least two years. */
export const frequencies = (amount: number, months: number) => [
  { code: "MONTHLY", description: "Monthly" },
  ...(months >= 12 && amount >= local(1_00_000).amount ? [{ code: "QUARTERLY", description: "Quarterly" }] : []),
  ...(months >= 24 && amount >= local(1_00_000).amount ? [{ code: "ANNUALLY", description: "Annually" }] : []),
];

/** The longest term of the requested product, in months. */
export const maxTermOf = ({ productGroupCode }: Submission): number => findOrRefuse(productGroups, productGroupCode).maxTerm;

interface LoanOffer extends Required<AppLoanOffer> {
  groups: string[];
  /** For loans up to this amount and this many months. */
  maxAmount: number;
  maxMonths: number;
  repayment?: Repayment;
  /** Names of the usual fees that this offer waives. */
  spares?: readonly string[];
}

/** Repayment terms of a loan whose holders configure its account themselves. */
export type Repayment = Required<OfferedTerms>;

const stages = (...more: string[]): Repayment["stageDetails"] => [
  { stageCode: "EPI", stageName: "PRINCIPAL", defaultFrequency: "MONTHLY", frequencies: ["Monthly", "Quarterly", "Annually", ...more] },
];

const interestFirst: Repayment["stageDetails"][number] = {
  stageCode: "IOI",
  stageName: "INTEREST",
  defaultFrequency: "MONTHLY",
  frequencies: ["Monthly", "Quarterly"],
};

const loanOffers = stored((): LoanOffer[] => [
  {
    offerId: "OF501",
    offerName: "Fixed Rate Loan",
    features: "The rate stays the same until the last installment",
    interestRate: 11.25,
    groups: ["PGPL1"],
    maxAmount: 10_00_000,
    maxMonths: 60,
  },
  {
    offerId: "OF502",
    offerName: "Quick Loan",
    features: "Paid out within a day, repaid early without a fee",
    interestRate: 10.5,
    groups: ["PGPL1"],
    maxAmount: 3_00_000,
    maxMonths: 24,
  },
  {
    offerId: "OF601",
    offerName: "Drive Easy",
    features: "No processing fee",
    spares: ["Processing Fee"],
    interestRate: 8.75,
    groups: ["PGAUTO1", "PGAUTO2"],
    maxAmount: 15_00_000,
    maxMonths: 60,
  },
  {
    offerId: "OF602",
    offerName: "Drive Long",
    features: "Lower installments over a longer term",
    interestRate: 9.4,
    groups: ["PGAUTO1"],
    maxAmount: 40_00_000,
    maxMonths: 84,
  },
  {
    offerId: "OF701",
    offerName: "Home Saver",
    features: "Choose how long the rate is fixed, and pay only interest at first",
    interestRate: 8.4,
    groups: ["PGHL1"],
    maxAmount: 5_00_00_000,
    maxMonths: 360,
    repayment: {
      allowedRateType: "BOTH",
      intrestOnlyRepaymentAllowed: "true",
      stageDetails: [interestFirst, ...stages("Fortnightly")],
    },
  },
  {
    offerId: "OF702",
    offerName: "Home Fixed",
    features: "The rate stays the same until the last installment",
    interestRate: 9.1,
    groups: ["PGHL1"],
    maxAmount: 2_00_00_000,
    maxMonths: 240,
    repayment: { allowedRateType: "FIXED", intrestOnlyRepaymentAllowed: "false", stageDetails: stages() },
  },
  {
    offerId: "OF703",
    offerName: "Home Flexible",
    features: "The rate follows the market",
    interestRate: 8.15,
    groups: ["PGHL1"],
    maxAmount: 5_00_00_000,
    maxMonths: 360,
    repayment: { allowedRateType: "VARIABLE", intrestOnlyRepaymentAllowed: "true", stageDetails: [interestFirst, ...stages()] },
  },
]);

/** The loan offer that the applicants have chosen. Undefined if there is none. */
export const offerOf = ({ offerId }: Pick<Submission, "offerId">): LoanOffer | undefined =>
  loanOffers.find((offer) => offer.offerId === offerId);

/** The loan offers that suit the requested product, amount and term. */
export function offersFor(submission: Submission) {
  const { requestedAmount, requestedTenure } = wantedOf(submission);
  if (!requestedAmount) return [];
  return loanOffers
    .filter(
      ({ groups, maxAmount, maxMonths }) =>
        groups.includes(submission.productGroupCode) && requestedAmount.amount <= maxAmount && loanMonths(requestedTenure) <= maxMonths,
    )
    .map(({ offerId, offerName, features, interestRate }) => ({ offerId, offerName, features, interestRate }));
}
