export { form as default } from "./stop-cheque";
