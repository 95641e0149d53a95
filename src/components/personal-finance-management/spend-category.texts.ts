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
    sameName: "There is a sub category of this name already.",
    errorMessage: "Alphanumeric values with space and some special characters between length 1-40 are allowed.",
    byHand: "Payments don't get into your own categories by themselves. You can move them in:",
    review: "You initiated a request for Spend Category Maintenance. Please review details before you confirm!",
  },
});
