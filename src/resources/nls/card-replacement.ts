/*
 * Names the replacement card and words two outcomes of an order: a definite failure, and an
 * unknown result, after which a second order could be a duplicate.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("card-replacement", {
  replacement: {
    name: "Replacement Card",
    failed: "The replacement card was not ordered.",
    unknown: "The replacement card may have been ordered. Please check before you order again.",
  },
});
