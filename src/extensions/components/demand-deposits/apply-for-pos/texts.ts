/*
 * Holds the title and the explanation for the card terminal link.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("apply-for-pos", {
  applyforpos: "Apply For POS",
  about: "Take card payments in your shop: apply for a terminal linked to your account.",
});
