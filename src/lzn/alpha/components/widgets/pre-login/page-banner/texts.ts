/*
 * Bundles the assurance sentence for the banner under a key of its own.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("page-banner-alpha", {
  assurance: "Your financial security guaranteed.",
});
