/** The menu entry for the bank's branches and ATMs. A bank can open a page of its own instead. */
export { default } from "../../atm-branch-locator-index/locator-index/locator-index.screen";
