/*
 * Holds the wording for the list, the details and the review of mandates. The review joins some of
 * these texts with a space, such as `cancelConfirmText` and `cancelNote`, so each has to read as a
 * sentence of its own.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("nach-mandate", {
  title: "Nach Mandate",
  beneficiarydetails: "Beneficiary Details",
  startenddate: "Start-End Date",
  amount: "Amount",
  status: "Status",
  umrnNo: "UMRN Number",
  accountNo: "Account Number",
  beneName: "Beneficiary Name",
  beneAcc: "Beneficiary Account",
  delete: "Delete Mandate",
  track: "Track Status",
  popup: "Are you sure you want to delete Mandate?",
  reviewHeader: "You have chosen to delete Mandate. Kindly review the details before you confirm",
  cancelConfirmText: "Nach Mandate deleted Successfully.",
  cancelNote: "Note: The mandate will be deleted after getting confirmation from Sponsor Bank.",
  requested: "Deletion Requested On",
  none: "No mandates are registered on your accounts.",
});
