export { review as default } from "./transfer-casa";
