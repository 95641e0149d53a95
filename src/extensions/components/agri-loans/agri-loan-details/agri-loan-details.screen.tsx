/*
 * Builds the details screen for agricultural loans from the shared loan details screen, supplying
 * the loan list, the record reader and two linked screens.
 */
import { loanDetailsScreen } from "@/components/loans/loan-details/loan-details";
import { fetchWholeLoan } from "@/records/loans";

export default loanDetailsScreen({
  list: "agriloan/getloans",
  read: fetchWholeLoan,
  repayment: "agri-loan-repayment",
  statement: "agri-loan-statement",
});
