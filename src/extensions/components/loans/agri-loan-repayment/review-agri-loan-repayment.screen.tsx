export { review as default } from "./agri-loan-repayment";
