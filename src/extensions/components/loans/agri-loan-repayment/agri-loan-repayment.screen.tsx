export { form as default } from "./agri-loan-repayment";
