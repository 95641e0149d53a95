import { repayLoan } from "../model";
import { repaymentScreen } from "./loan-repayment";

export default repaymentScreen({ loans: "loan", review: "review-loan-repayment", send: repayLoan, details: true });
