export { form as default } from "./offline-otp";
