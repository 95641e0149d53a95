import { bundle } from "@/resources/bundle";

export const nls = bundle("upcoming-payments", {
  /** Said once it was done. */
  stopped: {
    all: "The standing instruction was stopped. It pays nothing more.",
    one: "The upcoming payment was deleted. It won't be made.",
  },
  /** Said while that waits for an approver. */
  goesOn: {
    all: "Your request to stop the standing instruction waits for approval. Until it is approved, whatever falls due is still paid.",
    one: "Your request to delete the upcoming payment waits for approval. If its day comes before that, it is still made.",
  },
  upcomingTnPDetails: {
    labels: {
      header: "Upcoming Transfers & Payments",
      todayCount: "Today ({count})",
      thisWeekCount: "This Week({count})",
      thisMonthCount: "This Month ({count})",
      allCount: "All ({count})",
      none: "Nothing is due in this period.",
      payee: "Beneficiary",
      type: "Type",
      amount: "Amount",
      date: "Date",
    },
  },
});
