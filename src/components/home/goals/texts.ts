/*
 * Texts of the goals section; `quote` holds its own line break.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("goals", {
  header: "Achieve your Dream with us",
  quote: "Dreams come true\nfor those who have the courage to pursue them.",
  proceed: "Proceed",
});
