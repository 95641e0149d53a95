import { bundle } from "@/resources/bundle";

export const nls = bundle("forex-deal-utilization", {
  forexDealBooking: {
    applyDeal: "Apply Forex Deal",
    yes: "Yes",
    no: "No",
    dealNumber: "Deal Number",
    lost: "Deal {number} can't be used for this payment any more. It goes at the day's rate.",
    option: "{number}: {rate}, {left} left",
  },
});
