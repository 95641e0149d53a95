import { rounded, sumOf } from "@/framework/base-models/money";
import type { Amount } from "../../server/shape";
import { wantedOf } from "./loan-offers";
import { recordsOf, type Submission } from "./submissions";

export interface Fee {
  id: string;
  description: string;
  amount: Amount;
  /** How it is paid, once the applicant has said so. */
  collectionType?: string;
}

/** What the bank charges for a loan, with what the applicant has settled for each fee. */
export function feesOf(submission: Submission): Fee[] {
  const { requestedAmount } = wantedOf(submission);
  if (submission.productClass !== "LOANS" || !requestedAmount) return [];
  const { amount, currency } = requestedAmount;
  const { fees = [] } = recordsOf<{ fees?: Pick<Fee, "id" | "collectionType">[] }>(submission, "fees") ?? {};
  return [
    { id: "1", description: "Processing Fee", amount: { amount: rounded(amount / 100, currency), currency } },
    { id: "2", description: "Documentation Fee", amount: { amount: 750, currency } },
  ].map((fee) => ({ ...fee, collectionType: fees.find(({ id }) => id === fee.id)?.collectionType }));
}

/** How a loan is funded: the loan itself, and the bank's fees. */
export function fundingOf(submission: Submission) {
  const fees = feesOf(submission);
  if (!fees.length) return [];
  const { currency } = fees[0]!.amount;
  const items = [
    { fundingItemType: "LOAN", totalAmount: wantedOf(submission).requestedAmount },
    {
      fundingItemType: "BANK_FEE",
      totalAmount: { amount: sumOf(fees.map(({ amount }) => amount.amount)), currency },
      bankFeeFundingItemDTOs: fees.map(({ description, amount }) => ({ totalFeeType: description, totalFeeValue: amount })),
    },
  ];
  return [{ fundingItemDetailDTOs: items }];
}
