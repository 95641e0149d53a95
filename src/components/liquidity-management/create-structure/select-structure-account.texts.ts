/*
 * Holds the texts for choosing accounts.
 */
import { bundle } from "@/resources/bundle";

/**
 * SelectOne looks up its button by deed, so add and replace must keep their names.
 */
export const nls = bundle("select-structure-account", {
  labels: {
    add: "Add",
    replace: "Replace",
    link: "Link",
    searchBy: "Party Name, Account Number, Branch",
    cashCCMethod: "Cash Concentration Method",
    pleaseSelect: "Please Select",
  },
});
