export { form as default } from "./loan-repayment";
