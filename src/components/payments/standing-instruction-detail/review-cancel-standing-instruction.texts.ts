/*
 * Holds the review's texts. The screen joins `reviewHeaderMsg` and `goesOn`, in this order, into
 * one banner.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("review-cancel-standing-instruction", {
  paymentDetails: {
    cancelHeader: "Cancel Transfer",
    reviewHeaderMsg: "You initiated a request for cancellation of Standing Instruction. Please review details before you confirm!",
    goesOn: "Nothing is stopped until you confirm.",
  },
});
