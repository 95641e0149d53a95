/*
 * Holds the heading and labels of the search across categories; labels shared with other property
 * screens come from `properties.texts`.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("base-configurations", {
  header: "Advanced Configurations",
  searchByDescription: "Search By Property ID or Description",
  category: "Category",
  categoryId: "Category Id",
  categoryDescription: "Category Description",
  editableLabel: "Editable",
});
