export { default } from "../spend-category-create/spend-category-create.flow";
