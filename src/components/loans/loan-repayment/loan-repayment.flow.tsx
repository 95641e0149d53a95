import { repayLoan } from "@/records/loans";
import { repaymentFlow } from "./repayment";

export default repaymentFlow({ loans: "loan", details: true, send: repayLoan });
