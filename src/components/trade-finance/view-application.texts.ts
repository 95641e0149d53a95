/*
 * Holds the summary headings for letters of credit, guarantees and collections.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("view-trade-application-details", {
  lcSummary: "Letter of Credit Summary",
  guaranteeSummary: "Bank Guarantee Summary",
  collectionSummary: "Collection Summary",
});
