export { form as default } from "./submit-cheque";
