/*
 * Registers the texts for reviewing a brand mapping under one bundle name.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("review-brand-mapping", {
  heading: "Review Brand Mapping",
  review: "Review brand mapping before you confirm!",
  brand: "Brand",
  value: "Mapping Value",
  create: "Create Brand Mapping",
});
