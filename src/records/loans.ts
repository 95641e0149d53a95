import { unlessFailed } from "@/base-models/calls/unless-failed";
import type { Answer } from "@/base-models/request";
import { baseService, fetchList, fetchRecord } from "@/base-models/service-base";
import type { Amount, Identifier } from "@/base-models/values";
import type { Account } from "@/records/accounts";

export interface Loan extends Account {
  status?: "ACTIVE" | "CLOSED";
  interestRate?: number;
  openingDate?: string;
  /** The terms that the bank knows only while the loan runs. */
  installmentAmount?: Amount;
  installmentArrears?: Amount;
}

/** The lists of loans for whoever looks something up: a loan that was paid back is still asked about. */
export const loanLists = ["loan?status=ACTIVE", "loan?status=CLOSED"] as const;

export const fetchLoans = (status: NonNullable<Loan["status"]>): Promise<Loan[]> =>
  fetchList("accounts", { url: "accounts/loan", query: { status }, mockedUrl: "design-dashboard/data/loans/loan-analysis/accounts" });

export const fetchLoan = (accountId: string): Promise<Loan> =>
  fetchRecord("loanAccountDetails", { url: "accounts/loan/{accountId}" }, { accountId });

/** Lists needn't say what was lent, at which rate and as which product: each loan's own address does. */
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
