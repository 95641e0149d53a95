/*
 * Holds the wording of the wizard, its products and its drafts. The segments' labels are keyed by
 * the names in dataSegments, and a segment without a label here is shown by its name.
 */
import { bundle } from "@/resources/bundle";

/**
 * The placeholder in draftSaved is filled from productData, so it has to match the field's name
 * there.
 */
export const nls = bundle("segment-container", {
  products: { facility: "New Facility", facilityAmend: "Facility Amendment", loan: "Loan Application" },
  segments: {
    "tervask-ds-facility-application-create": "Facility Requirements",
    "tervask-ds-facility-application": "Facility Requirements",
    "tervask-ds-collaterals": "Collaterals",
    "tervask-ds-upload-documents": "Documents",
    "tervask-ds-corporate-details": "Corporate Details",
    "tervask-ds-business-details": "Business Details",
    "tervask-ds-equipment-details": "Equipment Details",
    "tervask-ds-loan-requirements": "Loan Requirements",
    "tervask-ds-current-assets": "Current Assets",
    "tervask-ds-current-liabilities": "Current Liabilities",
  },
  saveAndReview: "Save and Review",
  saveAsDraft: "Save as Draft",
  draftName: "Name of the draft",
  draftSaved: "Draft “{draftName}” saved. You can continue it from the application tracker.",
  draftChanged: "Someone else has changed or submitted this draft. Yours was saved as a new one.",
});
