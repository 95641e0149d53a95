/*
 * Texts for paying at the rate of a booked deal; the names in braces are placeholders for values.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("forex-deal-utilization", {
  forexDealBooking: {
    applyDeal: "Apply Forex Deal",
    yes: "Yes",
    no: "No",
    dealNumber: "Deal Number",
    lost: "Deal {number} can no longer be used for this payment. The day's rate will apply.",
    option: "{number}: {rate}, {left} left",
  },
});
