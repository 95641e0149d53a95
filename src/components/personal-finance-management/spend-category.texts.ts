/*
 * Holds the texts for entering a category and its subcategories. Some are used elsewhere too, such
 * as subName as a field label when a payment is moved, and byHand in front of the link to the
 * transactions.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("spend-category-create", {
  spendCategory: {
    header: "Spend Category Maintenance",
    code: "Category Code",
    name: "Category Name",
    addSubs: "Add Sub Categories (optional)",
    addSub: "Add sub category",
    subCode: "Sub Category Code",
    subName: "Sub Category Name",
    sameName: "A sub category with this name already exists.",
    errorMessage: "Alphanumeric values with space and some special characters between length 1-40 are allowed.",
    byHand: "Payments aren't added to your own categories automatically. You can move them:",
    review: "You initiated a request for Spend Category Maintenance. Please review details before you confirm!",
  },
});
