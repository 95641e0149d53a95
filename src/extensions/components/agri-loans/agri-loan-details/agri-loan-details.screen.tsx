import { loanDetailsScreen } from "@/components/loans/loan-details/loan-details";

/** The list has all that the bank tells of an agricultural loan. */
export default loanDetailsScreen({ list: "agriloan/getloans", read: async (loan) => loan, repayment: "agri-loan-repayment" });
