/** The list offers it for each payee. */
export { default } from "./manage-payees-billers.screen";
