import type { FundingRecord } from "@/records/applications";
import { accounts } from "../../data/accounts";
import { suffices } from "../../data/cover";
import { pay } from "../../data/ledger";
import { refuse, say } from "../../server/refusal";
import { recordsOf, type Submission, submissions } from "./submissions";

export interface Funding extends Omit<FundingRecord, "fundingType" | "cardDetails"> {
  fundingType: string;
  /** The number as its owner may see it. */
  cardDetails?: { cardType: string; aanNumber: string };
}

const fundingOf = (submission: Submission) => recordsOf<Funding>(submission, "accountFunding", submission.applicants[0]);

/** What an account is still to pay for applications that the bank has taken. */
const promisedBy = (account: string, but: Submission): number =>
  submissions
    .filter((one) => one !== but && one.submitted && !one.cancelled && one.applications.some(({ accountId }) => !accountId))
    .map(fundingOf)
    .filter((funding) => funding?.fundingType === "DDAO" && funding.selectedLinkedAccount?.id.value === account)
    .reduce((sum, funding) => sum + (funding!.txnAmount?.amount ?? 0), 0);

/** A first payment has to be there beside those that others wait for. */
export function checkFunds(submission: Submission, funding = fundingOf(submission)): void {
  const { fundingType, selectedLinkedAccount, txnAmount } = funding ?? {};
  const payer = fundingType === "DDAO" && accounts.find(({ id }) => id.value === selectedLinkedAccount?.id.value);
  if (!payer || !txnAmount) return;
  const promised = promisedBy(payer.id.value, submission);
  if (suffices(payer, txnAmount.amount + promised)) return;
  if (!promised) refuse("PERN_PAY_0001", "The account's balance doesn't suffice.");
  refuse(
    "PERN_FUN_0009",
    say`The account's balance doesn't suffice: ${payer.currencyCode} ${promised.toLocaleString("en-IN")} of it is to pay for other applications.`,
  );
}

/** Takes the first payment of a new account from where the applicant has said, and answers its entries. */
export function firstPayment(submission: Submission): [amount: number, description: string][] {
  const { fundingType, selectedLinkedAccount, txnAmount } = fundingOf(submission) ?? {};
  if (!txnAmount) return [];
  const own = fundingType === "DDAO" && accounts.find(({ id }) => id.value === selectedLinkedAccount?.id.value);
  if (own) pay(own, txnAmount, "First payment to a new account");
  return [[txnAmount.amount, "First payment"]];
}
