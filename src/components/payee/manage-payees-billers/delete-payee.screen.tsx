/** Payees are deleted from this list. */
export { default } from "./manage-payees-billers.screen";
