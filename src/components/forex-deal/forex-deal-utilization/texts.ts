import { bundle } from "@/resources/bundle";

export const nls = bundle("forex-deal-utilization", {
  forexDealBooking: {
    applyDeal: "Apply Forex Deal",
    yes: "Yes",
    no: "No",
    dealNumber: "Deal Number",
    option: "{number}: {rate}, {left} left",
  },
});
