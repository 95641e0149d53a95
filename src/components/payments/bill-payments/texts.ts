/*
 * Texts of the bill payment flow and its review rows. `header` serves as the heading of both the
 * form and the review.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("review-bill-payments", {
  header: "Bill Payment Details",
  reviewMsg: "You initiated a request for Bill Payment. Please review details before you confirm!",
  payTo: "Pay to",
  billerName: "Biller Name",
  relationshipNo: "Relationship No.",
  amount: "Amount",
  payFrom: "Pay From",
  billNumber: "Bill Number",
  billDate: "Bill Date",
});
