/*
 * Holds the labels of the category search page; the keys of statuses are the status codes that its
 * column translates.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("goal-category-list", {
  header: "Goal Category Maintenance",
  list: "Category List Details",
  code: "Category Code",
  name: "Category Name",
  productCode: "Product Code",
  productType: "Product Type",
  product: "Product",
  categoryId: "Category Id",
  contentId: "Content Id",
  status: "Status",
  statuses: { ACT: "Active", DEL: "Deleted", EXP: "Expired" },
});
