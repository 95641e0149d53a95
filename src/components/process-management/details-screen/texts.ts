/*
 * Holds the English texts for the status of a facility application; the names in braces are filled
 * in by the screen.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("details-screen", {
  header: "Application Tracker",
  accepted: "Your Facility {txnId} has been accepted.",
  applied: "Facility applied for {facilityAmount}",
  on: "On {ondate}",
  documents: "Documents",
  viewDocuments: "View/Download your documents",
  applicantDetails: "Applicant Details",
  viewApplication: "View your application",
  partyName: "Party Name",
});
