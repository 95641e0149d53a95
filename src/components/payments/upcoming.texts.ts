/*
 * Holds the wording of the upcoming payments list and of the messages about stopping them. In each
 * message pair, `all` speaks of a standing instruction and `one` of a single payment. The count
 * labels have the same keys as the periods in `upcoming.tsx`, which looks them up by those keys.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("upcoming-payments", {
  /** Shown once the payments were stopped. */
  stopped: {
    all: "Instruction stopped. No further payments will be made.",
    one: "The upcoming payment was deleted. It won't be made.",
  },
  /** Shown while the request to stop them awaits approval. */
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
