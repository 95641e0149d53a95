/*
 * Holds the texts of four services, closure, refund, renewal and activation, in one bundle. Each
 * flow takes its own group, while the group called label serves the fields and rows they share, so
 * a change there shows on several screens. For example, label.information heads the consent
 * section and also names the list of links in a card's details. The texts renew and doNotRenew are
 * both the options in the form and the values in the review. The placeholder {cardNo} must keep
 * the name that the activation flow passes to format.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("credit-card-consents", {
  label: {
    selectCard: "Select a Card :",
    cardError: "Please Select a Card",
    cardNumber: "Card Number",
    cardStatus: "Card Status",
    agree: "I Agree",
    information: "Information",
    choice: "Renewal",
    renew: "Renew",
    doNotRenew: "Do Not Renew",
  },
  closure: {
    header: "Credit Card Closure",
    review: "The selected card has been been chosen for closure. Please review details before you confirm!",
    information: "A closed card can't be used again. Pay off its balance first. Its add-on cards will be closed, too.",
  },
  refund: {
    header: "Credit Card Refund of Balance",
    information: "The bank pays the card's credit balance to your account on record.",
    none: "None of your credit cards has a balance to refund.",
  },
  renewal: {
    header: "Credit Card Renewal",
    information: "Before your card expires, we'll send a new one if you have agreed to it.",
    reviewRenew: "You have chosen to renew the selected card. Please review details before you confirm!",
    reviewNot: "You have chosen not to renew the selected card. Please review details before you confirm!",
    renewed: "Your consent for renewal is accepted.",
    notRenewed: "Your consent for non-renewal is accepted. Kindly note that credit card will not be renewed after expiry date.",
  },
  inactive: {
    header: "Credit Card Activation",
    information: "A card works only after its holder agrees to activate it.",
    review: "The selected card has been been chosen for activation consent. Please review details before you confirm!",
    outcome: "The activation consent for credit card ending with {cardNo} is accepted.",
  },
});
