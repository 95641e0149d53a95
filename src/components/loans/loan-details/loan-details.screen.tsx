import { everyLoan, fetchLoan } from "@/records/loans";
import { loanDetailsScreen } from "./loan-details";

export default loanDetailsScreen({
  list: everyLoan,
  read: ({ id }) => fetchLoan(id.value),
  repayment: "loan-repayment",
  statement: "loan-transactions",
  inquiries: true,
});
