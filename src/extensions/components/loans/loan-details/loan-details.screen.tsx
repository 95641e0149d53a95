import { unlessFailed } from "@/base-models/calls/unless-failed";
import { loanDetailsScreen, loanRules } from "@/components/loans/loan-details/loan-details";
import type { Loan } from "@/records/loans";
import { fetchDepositLoanProduct } from "../../term-deposits/deposit-loan-product";

export default loanDetailsScreen({
  ...loanRules,
  async read(loan: Loan) {
    const [found, onDeposits] = await Promise.all([
      loanRules.read(loan),
      unlessFailed(() => fetchDepositLoanProduct({ showMessage: false })),
    ]);
    return { ...found, isOnDeposit: !!onDeposits && found.productDTO?.productId === onDeposits };
  },
  /** A loan on a deposit can only be repaid in full, which releases the deposit. */
  repayment: ({ isOnDeposit }) => (isOnDeposit ? "close-deposit-loan" : loanRules.repayment),
});
