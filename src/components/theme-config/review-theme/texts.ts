/*
 * Texts for the record and the review of a brand. For an active brand, deleteActive and revert are
 * joined into one question, so they must read well in that order.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("review-theme", {
  header: "Brand Details",
  available: "Available",
  notAvailable: "Not available",
  fontUrl: "Font URL",
  fontFamily: "Font Family",
  update: "Update",
  delete: "Delete",
  deleteActive: "Are you sure you want to delete an active brand?",
  revert: "Deleting an active brand will revert the application to factory theme.",
  look: "Look",
  review: "Review brand before you confirm!",
  transactions: { create: "Create New Brand", update: "Update Brand", delete: "Delete Brand" },
});
