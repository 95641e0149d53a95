/*
 * Holds the texts for managing categories; the {action} in the success message is filled with one
 * of the two words under actions.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("manage-spend-categories", {
  title: "Manage My Categories",
  subtitle: "You can Add Your Custom Categories and Manage Them Here",
  categories: "Spend Categories",
  category: "Category",
  subCategory: "Sub Category",
  add: "Add Category",
  edit: "Edit Category",
  none: "No data",
  success: "Category {action} successfully.",
  actions: { added: "added", updated: "updated" },
});
