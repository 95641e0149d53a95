export { review as default } from "./offline-otp";
