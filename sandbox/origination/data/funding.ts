import type { FundingRecord } from "@/records/applications";
import { accounts } from "../../data/accounts";
import { suffices } from "../../data/cover";
import { pay } from "../../data/ledger";
import { refuse, say } from "../../server/refusal";
import { recordsOf, type Submission, submissions } from "./submissions";

export interface Funding extends Omit<FundingRecord, "fundingType" | "cardDetails"> {
  fundingType: string;
  /** The card number is masked. */
  cardDetails?: { cardType: string; aanNumber: string };
}

const fundingOf = (submission: Submission) => recordsOf<Funding>(submission, "accountFunding", submission.applicants[0]);

/** Sum of the first payments that an account still has to make for other submitted applications. */
const promisedBy = (account: string, but: Submission): number =>
  submissions
    .filter((one) => one !== but && one.submitted && !one.cancelled && one.applications.some(({ accountId }) => !accountId))
    .map(fundingOf)
    .filter((funding) => funding?.fundingType === "DDAO" && funding.selectedLinkedAccount?.id.value === account)
    .reduce((sum, funding) => sum + (funding!.txnAmount?.amount ?? 0), 0);

/** Refuses a first payment if the account can't pay it in addition to those for other applications. */
export function checkFunds(submission: Submission, funding = fundingOf(submission)): void {
  const { fundingType, selectedLinkedAccount, txnAmount } = funding ?? {};
  const payer = fundingType === "DDAO" && accounts.find(({ id }) => id.value === selectedLinkedAccount?.id.value);
  if (!payer || !txnAmount) return;
  const promised = promisedBy(payer.id.value, submission);
  if (suffices(payer, txnAmount.amount + promised)) return;
  if (!promised) refuse("PERN_PAY_0001", "The account's balance is too low.");
  refuse(
    "PERN_FUN_0009",
    say`The account's balance is too low: ${payer.currencyCode} ${promised.toLocaleString("en-IN")} of it is set aside for other applications.`,
  );
}

/** Returns the first entries of a new account. If the money comes from an account at this bank, that account is debited. */
export function firstPayment(submission: Submission): [amount: number, description: string][] {
  const { fundingType, selectedLinkedAccount, txnAmount } = fundingOf(submission) ?? {};
  if (!txnAmount) return [];
  const own = fundingType === "DDAO" && accounts.find(({ id }) => id.value === selectedLinkedAccount?.id.value);
  if (own) pay(own, txnAmount, "First payment to a new account");
  return [[txnAmount.amount, "First payment"]];
}
