import { nls } from "@/resources/nls/confirm-screen";

/** The host books a repayment later than the customer sees it confirmed. */
export default () => <p>{nls.confirm.loanRepaymentNote}</p>;
