/*
 * Holds the texts for the links to two tax portals and for the question asked before the user
 * leaves for another website.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("tax-portals", {
  incomeTax: "Income Tax Payment",
  otherTax: "Other Tax Payment",
  openIncomeTax: "Click here for Income Tax Payments Portal",
  openOtherTax: "Click here for Other Tax Payments",
  redirectionMsg: "You will be redirected to another website. Do you wish to continue?",
  confirm: "Confirm",
  cancel: "Cancel",
});
