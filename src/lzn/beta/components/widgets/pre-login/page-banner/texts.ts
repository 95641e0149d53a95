/*
 * Holds the banner's one sentence, in a bundle of its own.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("page-banner-beta", {
  assurance: "Your financial security guaranteed.",
});
