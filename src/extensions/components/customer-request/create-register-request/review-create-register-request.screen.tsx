export { review as default } from "./complaint";
