export { default } from "../goal-category-select/goal-category-select.screen";
