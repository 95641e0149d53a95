import { bundle } from "@/resources/bundle";

export const nls = bundle("upcoming-payments", {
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
