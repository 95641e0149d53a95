/*
 * Holds the wording for the review of a structure. `structureRows` takes its labels from here too,
 * so a changed label shows in the review's rows and on its confirm screen. The two banners differ
 * by whether the structure is new.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("review-virtual-structure", {
  title: "Virtual Accounts Structure",
  previewStructure: "Preview Structure",
  reviewHeader: "You initiated a request to create a Virtual Accounts Structure. Please review details before you confirm!",
  updateReviewHeader: "You initiated a request to modify a Virtual Accounts Structure. Please review details before you confirm!",
  structureCode: "Structure Code",
  structureName: "Structure Name",
  realAccountNo: "Real Account Number",
  virtualMultiCurrencyAccountNo: "Virtual Multi-Currency Account Number",
  headerAccountNo: "Header Account Number",
  intrestCalculation: "Interest Calculation Required",
});
