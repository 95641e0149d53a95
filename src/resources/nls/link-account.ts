/*
 * Supplies the heading, explanation and button texts for linking and delinking accounts so that
 * they can be managed in one place.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("link-account", {
  linkAccountHeading: "HollinMax",
  info: "With HollinMax, you can manage your money at one place",
  title: "Link Account",
  linkAccount: "Link Account",
  linkmoreAccount: "Link/delink an account",
  goToLinkAccountDashboard: "View Dashboard",
});
