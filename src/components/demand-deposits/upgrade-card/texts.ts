/*
 * Holds the texts for the upgrade of a debit card, including templates with names in braces and
 * the values that fill them. The section of benefits joins the two with `format`, so a name in a
 * template must also be a key among its values.
 */
import { bundle } from "@/resources/bundle";

/**
 * With the values below, `reward1` promises up to 10 points for every 200 spent. The units belong
 * to the templates: `offer1` adds a percent sign to its discount of 25, whereas `offer2` shows its
 * 10000 as it stands. It also has no `amount`, because its template doesn't ask for one.
 */
export const nls = bundle("upgrade-card", {
  upgradeCard: "Upgrade Card",
  viewDetails: "View Details",
  hideDetails: "Hide Details",
  viewDetailsTitle: "Link to view details and benefits of card type",
  hideDetailsTitle: "Link to hide details and benefits of card type",
  termsAndConditions: "Terms and Conditions",
  terms: "I accept Terms and Conditions",
  reviewHeader: "You initiated a request to upgrade Debit Card. Please review details before you confirm!",
  transactionName: "Debit Card Upgrade",
  messages: { upgradeCardType: "Please select the card type" },
  cardTypeDetails: {
    benefitsHeader: "{cardType} - Benefits",
    domestic: "Domestic",
    international: "International",
    cashWithdrawalLimit: "Daily cash withdrawal limit",
    purchaseLimit: "Daily Purchase limit",
    transactionLimitPerDay: "Online transaction limit per day",
    zeroLiabilityProtection: "Zero Liability Protection",
    offers: "Offers",
    offer1: "Get flat {discount}% off at {company} on minimum purchase of {amount}",
    offer2: "Get cashback up to {discount} on {company} products",
    offer3: "Get {discount}% off on flight booking at {company}",
    offer4: "Get {company} voucher worth {discount}",
    rewards: "Rewards",
    reward1:
      "This debit card offers you up to {paybackPoints} payback Reward points for every {expenditureAmount} spent using your Debit Card for purchase transactions.",
  },
  cardTypeOfferDetails: {
    offer1: { discount: "25", company: "Royal Bakery", amount: "9999" },
    offer2: { discount: "10000", company: "Pizza Times" },
    offer3: { discount: "10", company: "Coffee Hut" },
    offer4: { discount: "100", company: "Super Travelers" },
  },
  cardTypeRewardDetails: { paybackPoints: "10", expenditureAmount: "200" },
});
