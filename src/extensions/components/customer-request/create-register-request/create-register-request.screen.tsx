export { form as default } from "./complaint";
