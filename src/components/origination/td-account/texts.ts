/*
 * Texts of the page shown when the deposit setup fails.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("td-account", {
  heading: "Your Deposit",
  failed: "We couldn't set up your deposit. Your entries have been saved.",
});
