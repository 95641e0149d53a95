/*
 * Holds the texts of the e-mandate screen and its review. deleteAll is both the label of the
 * delete action and the sentence shown to the approver, so its wording must suit both places.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("debit-card-mandate", {
  emandateHeader: "Debit Card E-Mandate",
  deleteEmandateHeader: "Delete Debit Card E-Mandates",
  deleteAll: "Delete all e-mandates on this card",
  deleteQuestion: "This ends all e-mandates on this card. You can't end just one. Do you want to continue?",
  cardExpiry: "Card Expiry",
  monthError: "Please Select Expiry Month",
  yearError: "Please Select Expiry Year",
  mm: "MM",
  yy: "YYYY",
  show: "Show E-Mandates",
  another: "Another Card",
  none: "There are no e-mandates on this card.",
  name: "Name",
  startdate: "Start Date",
  enddate: "End Date",
  frequency: "Frequency",
  amount: "Amount",
  refNo: "Reference Number",
});
