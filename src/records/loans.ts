import { unlessFailed } from "@/base-models/calls/unless-failed";
import type { Answer } from "@/base-models/request";
import { baseService, fetchList, fetchRecord } from "@/base-models/service-base";
import type { Amount, Identifier } from "@/base-models/values";
import type { Account } from "@/records/accounts";

export interface Loan extends Account {
  status?: "ACTIVE" | "CLOSED";
  interestRate?: number;
  openingDate?: string;
  /** Only returned while the loan is active, like `installmentArrears`. */
  installmentAmount?: Amount;
  installmentArrears?: Amount;
}

/** The bank's lists of active and closed loans, for pages that only show information: users also look up loans that have been repaid. */
export const loanLists = ["loan?status=ACTIVE", "loan?status=CLOSED"] as const;

export const fetchLoans = (status: NonNullable<Loan["status"]>): Promise<Loan[]> =>
  fetchList("accounts", { url: "accounts/loan", query: { status }, mockedUrl: "design-dashboard/data/loans/loan-analysis/accounts" });

export const fetchLoan = (accountId: string): Promise<Loan> =>
  fetchRecord("loanAccountDetails", { url: "accounts/loan/{accountId}" }, { accountId });

/**
 * Completes a loan from a list that doesn't contain its amount, by reading the loan itself. That also adds the interest rate and the
 * product. If it fails, the loan stays as listed.
 */
export async function fetchWholeLoan(listed: Loan): Promise<Loan> {
  if (listed.principalAmount) return listed;
  const own = await unlessFailed(() => fetchLoan(listed.id.value));
  return { ...own, ...listed, productDTO: { ...listed.productDTO!, ...own?.productDTO } };
}

export const fetchWholeLoans = async (status: NonNullable<Loan["status"]>): Promise<readonly Loan[]> =>
  Promise.all((await fetchLoans(status)).map(fetchWholeLoan));

export interface LoanRepayment {
  loanAccountId: Identifier;
  casaAcctNo: Identifier;
  amt: number;
}

export const repayLoan = (repayment: LoanRepayment): Promise<Answer> =>
  baseService.add({ url: "accounts/loan/{accountId}/repayments", body: repayment }, { accountId: repayment.loanAccountId.value });
