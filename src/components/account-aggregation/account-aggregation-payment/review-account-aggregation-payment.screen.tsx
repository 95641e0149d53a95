export { review as default } from "./linked-account-payment";
