import { nls as confirmTexts } from "@/resources/nls/confirm-screen";

/** Explains that the host books a repayment some time after the customer has seen its confirmation. */
export default () => <p>{confirmTexts.confirm.loanRepaymentNote}</p>;
