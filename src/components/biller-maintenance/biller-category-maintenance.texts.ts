/*
 * Holds the texts of the biller category screens and exports their billerCategory group directly,
 * so that callers write nls.billerName without naming the group.
 */
import { bundle } from "@/resources/bundle";

/**
 * Names in braces are placeholders that callers fill in by key, so renaming one here means
 * changing its callers too. The dialog for mapping passes the biller's name as billerId.
 */
export const nls = bundle("biller-category-maintenance", {
  billerCategory: {
    mapBiller: "+ Map Biller",
    billerName: "Biller Name",
    billerCode: "Biller Code",
    mapbillerToCategory: "Map Biller",
    categorytitle: "Biller Category Mapping",
    billerCategory: "Biller Category",
    billerCount: "Mapped billers",
    mappedBillers: "List of billers",
    addnew: "Add Category",
    title: "Delete Biller Category",
    deletecategorymsg: "Are you sure you want to delete the category -  {categoryId} ?",
    deleteBiller: "Are you sure you want to delete the Biller-  {billerId} ?",
    updateBiller: "Are you sure you want to update the Biller-  {billerId} ?",
    singlebillercategorymsg: "Category has been added successfully.",
    multiplebillercategorymsg: "Categories have been added successfully.",
    mappingSuccess: "Biller has been successfully mapped",
    noCategoriesmsg: "There are no categories to display. Please add a new category",
  },
  common: { add: "Add more" },
}).billerCategory;
