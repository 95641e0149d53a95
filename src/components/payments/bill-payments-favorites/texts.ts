/*
 * Texts of the favourite bills list: its heading, search box and columns.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("bill-payments-favorites", {
  title: "Favourite Bills",
  category: "Category",
  billerName: "Biller Name",
  relationshipNumber: "Relationship Number",
  amount: "Amount",
});
