/*
 * Gives the direct tax service its texts, together with those from `portals`.
 */
import { bundle } from "@/framework/nls";
import { portals } from "./portals";

/**
 * The shared texts are spread first, so a key repeated below them would win.
 */
export const nls = bundle("direct-tax", {
  ...portals,
  confirm: "Proceed",
  directTaxcardHeading: "Direct Tax",
  clickToApply: "Online Tax Payment",
  clickToTrack: "Pay Direct Tax/Regenerate Tax Challan",
});
