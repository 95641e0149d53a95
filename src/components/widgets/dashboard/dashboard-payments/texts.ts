/*
 * The texts for the two tiles; `featureText` is shown on the tile, while `description` labels its
 * icon for screen readers.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("dashboard-payments", {
  payments: {
    name: "Payments",
    description: "Make Your Payments",
    featureText: "Transfer Money, Pay Bills...",
  },
  pfm: {
    name: "Personal Finance Management",
    description: "Financial Management",
    featureText: "Goals, Spend Analysis...",
  },
  moreOptions: "More Options",
});
