/*
 * Texts for the window in which the user picks the buyer or supplier role.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("select-role", {
  heading: "Select Role",
  question: "Select your role as a Buyer or a Supplier to view your data in terms of Receivables or Payables",
  buyer: "Buyer",
  supplier: "Supplier",
  proceed: "Proceed",
  roles: "Buyer Supplier Selection",
});
