import type { FundingRecord } from "@/records/applications";
import { type Account, accounts } from "../../data/accounts";
import { pay } from "../../data/ledger";
import { recordsOf, type Submission } from "./submissions";

export interface Funding extends Omit<FundingRecord, "fundingType" | "cardDetails"> {
  fundingType: string;
  /** The number as its owner may see it. */
  cardDetails?: { cardType: string; aanNumber: string };
}

/** The account by which a customer pays and is paid who has named none. */
export const firstAccountOf = (partyId: string, currency: string): Account | undefined =>
  accounts.find(
    (account) =>
      account.partyId.value === partyId && account.type === "CSA" && account.status === "ACTIVE" && account.currencyCode === currency,
  );

/** Takes the first payment of a new account from where the applicant has said, and answers its entries. */
export function firstPayment(submission: Submission): [amount: number, description: string][] {
  const { fundingType, selectedLinkedAccount, txnAmount } =
    recordsOf<Funding>(submission, "accountFunding", submission.applicants[0]) ?? {};
  if (!txnAmount) return [];
  const own = fundingType === "DDAO" && accounts.find(({ id }) => id.value === selectedLinkedAccount?.id.value);
  if (own) pay(own, txnAmount, "First payment to a new account");
  return [[txnAmount.amount, "First payment"]];
}
