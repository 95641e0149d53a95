/*
 * Holds the wording for maintaining biller categories. The list, its form and its view model read
 * from this one bundle, and so does the approver's review of a category. Texts with braces are
 * templates: the screen passes them through `format`, along with an object that has a property of
 * the same name.
 */
import { bundle } from "@/resources/bundle";

/**
 * A placeholder has to match what the screen passes in: `{name}` is filled from the category
 * itself, `{refNO}` from an object made for it. For a category named Water, `moves.up` becomes
 * "Move Water up", which the tests look for.
 */
export const nls = bundle("manage-category", {
  heading: { manageCategory: "Biller Category Maintenance", infoHeader: "Create and Maintain Category" },
  labels: {
    billerCategories: "Billers Categories",
    mappedBiller: "Mapped Billers",
    addCategory: "Add Category",
    categoryIcon: "Category Icon",
    deleteCategory: "Delete Category",
    deleteCategoryMsg: "Are you sure you want to delete the category ?",
    editMessage: "Category updated successfully.",
    createMessage: "Category saved successfully.",
    deleteMessage: "Category deleted successfully.",
    priorityMessage: "Priority updated successfully.",
    noCategoryMappedError: "Please remap all the billers currently mapped to the category before deletion",
    enterName: "Enter Category Name",
    referenceNo: "Reference Number : {refNO}",
    categoryName: "Category Name",
    noData: "No Data to display",
    categoryPriority: "Category Priority",
    updatePriority: "Update Priority",
  },
  messages: {
    invalidCategory: 'Category Name can comprise alphanumerics (A-Z any case, 0-9)&,/,-"space',
    noFileFoundErrorMessage: "Please choose a file to upload",
    changePriority:
      "The order in which the customers see categories in Biller category drop-down will be as set here. You can re-arrange the order by selecting and dragging a category up or down",
    categoryNote:
      "Create new categories and map billers here. When creating new billers of bill payment, if you cannot find the ideal category to map then new categories can be created here.",
    categoryIconNote:
      "An icon also needs to be uploaded at the time of creating a category. This icon will be displayed to customer in bill payment screens.",
  },
  confirmScreen: { completed: "Completed", pendingApproval: "Pending Approval", status: "Status:" },
  moves: { up: "Move {name} up", down: "Move {name} down" },
});
