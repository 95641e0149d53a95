import { bundle } from "@/resources/bundle";

/** Texts that the editors of all types share. */
export const nls = bundle("configuration-properties", {
  categoryHeading: "Category Id : {categoryId}",
  propIdLabel: "Property Id",
  propValueLabel: "Property Value",
  factoryFlagLabel: "Factory Shipped flag",
  summaryLabel: "Summary Text",
  addLabel: "Save",
  add: "Add",
  createProperty: "Create Property",
  filterButton: "Filter",
  searching: "Searching...",
  resetButton: "Reset",
  editLabel: "Edit",
  deleteLabel: "Delete",
  updateLabel: "Save Changes",
  cancelLabel: "Cancel",
  backButton: "Back",
  confirm: "Confirm",
  invalidFlag: "Enter either Y or N",
  resetLabel: "Reset",
  confirmation: "Confirmation",
  deleteQuestion: "Are you sure you want to delete the property?",
  filterPlaceholder: "Enter Property Id",
  mandatory: "This value is still required.",
});
