export { review as default } from "./submit-cheque";
