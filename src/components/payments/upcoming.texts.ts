import { bundle } from "@/resources/bundle";

export const nls = bundle("upcoming-payments", {
  /** Said once it was done. */
  stopped: {
    all: "Instruction stopped. No further payments will be made.",
    one: "The upcoming payment was deleted. It won't be made.",
  },
  /** Said while that waits for an approver. */
  goesOn: {
    all: "Your request to stop the standing instruction awaits approval. Until then, payments will still be made.",
    one: "Your request to delete the upcoming payment awaits approval. If it's due before then, it will still be made.",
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
