/*
 * Provides the texts for the card details page, its actions and the review of changed settings.
 * The payment flow also takes its label for the total amount due from here, so a new wording shows
 * up there too.
 */
import { bundle } from "@/resources/bundle";

/**
 * The placeholder {refNo} has to keep its name in any new wording, as it marks where the service
 * request number goes. enableInternational is asked when the switch is turned on,
 * disableInternational when it's turned off.
 */
export const nls = bundle("credit-card-details", {
  creditCardDetails: {
    header: "Credit Card Details",
    cardHolder: "Card Holder",
    cardType: "Card Type",
    status: "Status",
    validThru: "Valid Through",
    limits: "Limits",
    limitType: "Limit Type",
    available: "Available",
    totalDue: "Total Amount Due",
    minimumDue: "Minimum Amount Due",
    creditBalance: "Credit Balance",
    dueDate: "Due Date",
    updateLimits: "Update Card Limit",
    billingCycle: "Billing Cycle Day",
    changeBillingCycle: "Change Billing Cycle Day",
    billingCycleRequested: "Your request to change the billing cycle day has been submitted. Service request number {refNo}",
    internationalUsage: "International Usage",
    enableInternational: "You will be able to use this card abroad and on foreign websites. Do you want to continue?",
    disableInternational: "Payments abroad and on foreign websites will be declined. Do you want to continue?",
    activateCardHeader: "Activate Card",
    emailId: "Email Id",
    redeem: "Redeem Reward Points",
    redeemQuestion: "The rewards portal opens in a new window, and you will be logged out here. Do you want to continue?",
  },
});
