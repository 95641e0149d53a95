export { review as default } from "./loan-repayment";
