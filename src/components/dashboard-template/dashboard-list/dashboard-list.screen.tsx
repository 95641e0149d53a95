/** Some banks' menus know the list by this name. */
export { default } from "../template-list/template-list.screen";
