/*
 * Holds the wording shared by quick bill payments and quick recharges. Parts in braces are
 * placeholders that code fills by name, such as `{name}` with the registration's nickname, so
 * renaming one requires changing its caller, too.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("quick-payments", {
  labels: {
    quickBillPay: "Quick Bill Pay",
    location: "{location} ,",
    beforeCountry: "{location},",
  },
  messages: {
    reviewQuickRechargeMsg: "You initiated a request for quick recharge. Please review details before you confirm!",
    reviewQuickPaymentMsg: "You initiated a request for quick payment. Please review details before you confirm!",
    noBillersMapped: "Currently no billers are available under the selected location",
    addedBiller: "You've already saved this biller as {name}. Pay it from your saved billers:",
    scheduledDate: "Scheduled Date",
  },
  heading: { quickRecharge: "Quick Recharge" },
});
