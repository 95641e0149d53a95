import { rounded } from "@/base-models/money";
import type { Identifier } from "@/base-models/values";
import type { ApplicationFee } from "@/records/applications";
import { local } from "../../data/market";
import { offerOf, wantedOf } from "./loan-offers";
import { recordsOf, type Submission } from "./submissions";

interface Fee extends Omit<ApplicationFee, "collectionType"> {
  /** Missing if the bank has no code for this fee. */
  code?: string;
  /** Missing until the applicant has chosen how to pay the fee. */
  collectionType?: string;
}

/** How the applicant wants to pay the fees. */
interface FeesSettled {
  fees?: { id: string; collectionType?: string }[];
  /** The account that pays the fees to be collected. */
  account?: { id: Identifier };
}

export const feesSettled = (submission: Submission): FeesSettled => recordsOf<FeesSettled>(submission, "fees") ?? {};

type Charge = [description: string, share: number, sum: number, code?: string];

const usual: Charge[] = [
  ["Processing Fee", 0.01, 0],
  ["Documentation Fee", 0, 750],
];

/** Fees by kind of loan, as a share of the loan or a fixed amount. */
const charges: Record<string, Charge[]> = {
  LOANS: [
    ["Registration Fee", 0.001, 0, "MortgRegistrationfee"],
    ["Stamp Duty", 0.005, 0, "MortgStampduty"],
    ["Solicitor Fees", 0, 15_000, "MortgageSolicitorFees"],
  ],
};

/** The fees for a loan on the terms of the chosen offer, with how the applicant wants to pay each. */
export function feesOf(submission: Submission): Fee[] {
  const { requestedAmount } = wantedOf(submission);
  if (submission.productClass !== "LOANS" || !requestedAmount) return [];
  const { amount, currency } = requestedAmount;
  const { fees = [] } = feesSettled(submission);
  const { spares = [] } = offerOf(submission) ?? {};
  return (charges[submission.productSubClass ?? ""] ?? usual)
    .filter(([description]) => !spares.includes(description))
    .map(([description, share, sum, code], at) => {
      const id = `${at + 1}`;
      const collectionType = fees.find((fee) => fee.id === id)?.collectionType;
      return { id, code, description, amount: { amount: rounded(amount * share + local(sum).amount, currency), currency }, collectionType };
    });
}
