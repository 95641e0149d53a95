export { form as default } from "./linked-account-payment";
