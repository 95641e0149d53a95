export { default } from "../goal-category-create/goal-category-create.flow";
