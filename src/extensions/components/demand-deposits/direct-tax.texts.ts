/*
 * Adds the direct tax texts to the shared portal texts; a key repeated here replaces the one from
 * portals.
 */
import { portals } from "@/extensions/resources/nls/portals";
import { bundle } from "@/resources/bundle";

export const nls = bundle("direct-tax", {
  ...portals,
  confirm: "Proceed",
  directTaxcardHeading: "Direct Tax",
  clickToApply: "Online Tax Payment",
  clickToTrack: "Pay Direct Tax/Regenerate Tax Challan",
});
