import { unlessFailed } from "@/base-models/calls/unless-failed";
import { loanDetailsScreen } from "@/components/loans/loan-details/loan-details";
import { everyLoan, fetchLoan } from "@/records/loans";
import { fetchDepositLoanProduct } from "../../term-deposits/deposit-loan-product";

export default loanDetailsScreen({
  list: everyLoan,
  async read({ id }) {
    const [loan, onDeposits] = await Promise.all([fetchLoan(id.value), unlessFailed(fetchDepositLoanProduct)]);
    return { ...loan, isOnDeposit: !!onDeposits && loan.productDTO?.productId === onDeposits };
  },
  /** One on a deposit is paid back as a whole, which frees the deposit. */
  repayment: ({ isOnDeposit }) => (isOnDeposit ? "close-deposit-loan" : "loan-repayment"),
  statement: "loan-transactions",
  inquiries: true,
});
