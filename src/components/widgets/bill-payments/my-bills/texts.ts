/*
 * Holds the wording of the bills widget.
 */
import { bundle } from "@/resources/bundle";

/**
 * Texts with one and other are chosen by count through plural. imageText is for customers whose
 * billers have no bill, noData for those without billers.
 */
export const nls = bundle("my-bills", {
  header: "My Bills",
  listAria: "My Bills List",
  dueOn: "Due On {date}",
  pay: "Pay",
  daysLeft: { one: "{count} day left", other: "{count} days left" },
  today: "today",
  billsToPay: { one: "{count} bill to pay", other: "{count} bills to pay" },
  imageText: "No bills presented due for payment",
  noData: "No Data To Display",
  btns: { quickRecharge: "Quick Recharge", quickBillPay: "Quick Bill Pay", viewAllBillers: "View All Billers" },
  status: { OVERDUE: "Past Due", AUTOPAY: "Auto Pay" },
});
