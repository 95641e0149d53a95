export { review as default } from "./stop-cheque";
