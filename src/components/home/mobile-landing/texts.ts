/*
 * Labels of the quick links; `widgetHeading` is both the visible heading and the label of the list
 * of links.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("mobile-landing", {
  widgetHeading: "Quick Links",
  products: "Products",
  toolsAndCalculators: "Tools & Calculators",
  contactUs: "Contact Us",
  ATMAndBranch: "ATM & Branch",
  ScanToPay: "Scan To Pay",
  claimMoney: "Claim Money",
  wallet: "Wallet Sign Up",
  quickSnapshot: "Quick Snapshot",
  chatbotText: "Hi, How Can I Help You?",
});
