/*
 * Texts for the list of brands and the list of their assignments. The record page of a brand also
 * uses deleteMsg, for brands that aren't active, so its words must suit both. In deployed,
 * {brandId} is a placeholder.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("theme-list", {
  header: "Manage Brand",
  brand: "Brand",
  mapping: "Mapping",
  modules: "User Interface Modules",
  alts: {
    brandTable: "Brand List",
    deleteMapping: "Delete Mapping",
    brandMapping: "Brand Mapping Table",
  },
  tableHeaders: {
    brandId: "Brand Id",
    brandName: "Brand Name",
    brandDesc: "Brand Description",
    dateCreated: "Date Created",
    mappingType: "Mapping Type",
    mappedValue: "Mapped Value",
  },
  view: "View",
  viewTitle: "View Brand",
  apply: "Apply",
  current: "Current Brand",
  deployed: "Brand {brandId} Deployed",
  selectMapping: "Select Mapping Type",
  createMapping: "Create Mapping",
  deleteMsg: "Are you sure you want to delete?",
  deleteSuccess: "Mapping Deleted Successfully",
});
