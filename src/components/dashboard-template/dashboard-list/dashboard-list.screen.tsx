/** The menus of some banks use this name for the list. */
export { default } from "../template-list/template-list.screen";
