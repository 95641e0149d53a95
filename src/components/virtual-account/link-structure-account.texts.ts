/*
 * Holds the wording of the table from which accounts are linked to a structure.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("link-structure-account", {
  overlaytableheader: "Table for accounts added for a structure",
  virtualAccountNo: "Account Number",
  virtualAccountName: "Account Name",
  creationDate: "Creation Date",
  link: "Link",
});
