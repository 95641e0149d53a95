/*
 * Holds the English texts for the product-base bundle; callers supply {product} by name.
 */
import { bundle } from "@/framework/nls";

export const nls = bundle("product-base", {
  heading: "Apply Online",
  chosen: "Your choice: {product}",
  notYet: "The online application for this product isn't open yet. Any branch opens it for you.",
  branches: "Find a Branch",
  back: "Choose another product",
});
