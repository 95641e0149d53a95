/*
 * Holds the wording for setting a customer's level. The keys of `levels` are the values that
 * `tax_flag` can take on the form, and both the radio buttons and the table get their options from
 * them.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("tax-payment-config", {
  header: "Maker Checker facility for  Tax Payments",
  create: "Enable Maker Checker facility for  Tax Payments",
  about: "This function enables you to Enable Single/Multi Level Maker Checker Facility",
  customerId: "Customer ID",
  customerIdMissing: "Please enter Customer ID",
  level: "Single/Multi Level Maker Checker Facility",
  levels: { S: "Single Level", M: "Multi Level" },
  found: "Search Results",
  nothingFound: "No such record found.",
  delete: "Delete",
  deleteQuestion: "Are you sure you want to delete this customer's level?",
});
