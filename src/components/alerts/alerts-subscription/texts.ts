/*
 * Holds the English texts for choosing alerts, registered under the name alerts-subscription. The
 * account number text has a placeholder that format fills in, so {accountNumber} must keep the
 * name that alerts-choice passes. Tests look for several of these texts word for word.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("alerts-subscription", {
  subscription: {
    title: "Alerts Subscription",
    emailNotAvailable: "Email Id not available. Please update Email Id to receive alert via Email",
    smsNotAvailable: "Mobile No not available. Please update Mobile No to receive alert via SMS",
    success_message: "Alert Subscription changes are saved.",
    accountNumber: "Account Number {accountNumber}",
    alertslist: {
      subscription: "Subscription",
      deliveryChannels: "Delivery channels",
      transactionLimit: "Transaction Limit",
      alertNotAvailable: "Alerts for this category are sent by default. No subscription required",
      inactive: "Inactive",
    },
  },
  emailAlert: "Email Alert",
  smsAlert: "SMS Alert",
  onScreenAlert: "On Screen Alert",
  pushAlert: "Push Notification Alert",
});
