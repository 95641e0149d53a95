import { repayLoan } from "../model";
import { repaymentFlow } from "./repayment";

export default repaymentFlow({ loans: "loan", details: true, send: repayLoan });
