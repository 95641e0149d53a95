import { everyLoan, fetchLoan } from "@/records/loans";
import { loanDetailsScreen } from "./loan-details";

export default loanDetailsScreen({
  list: everyLoan,
  read: async ({ id }) => (await fetchLoan(id.value)).loanAccountDetails,
  repayment: "loan-repayment",
  inquiries: true,
});
