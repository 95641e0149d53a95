export { default } from "../product-base/product-base.screen";
