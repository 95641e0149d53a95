/*
 * Holds the footer's headings and link texts. The link to the login takes its text from the
 * product catalogue instead.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("company-links", {
  companyHeader: "Company",
  Home: "Home",
  About: "About Us",
  Help: "Help",
  legalHeader: "Legal",
  legalTerms: "Terms and Conditions",
  legalPolicy: "Privacy Policy",
  legalPress: "Press",
  helpHeader: "Helpful Links",
  helpSign: "Sign Up",
  helpRates: "Compare Rates",
  helpOffers: "Members only Offers",
  locateABranch: "Locate a Branch",
  contactHeader: "Contact Us",
});
