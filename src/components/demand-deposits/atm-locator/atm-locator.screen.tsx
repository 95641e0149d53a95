/** The menu's way to the bank's branches and machines. A bank may lead to a page of its own instead. */
export { default } from "../../atm-branch-locator-index/locator-index/locator-index.screen";
