import { nls as confirmTexts } from "@/resources/nls/confirm-screen";

/** The host books a repayment later than the customer sees it confirmed. */
export default () => <p>{confirmTexts.confirm.loanRepaymentNote}</p>;
