export { form as default } from "./transfer-casa";
