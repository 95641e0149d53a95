/*
 * Holds the texts of the two tables of applications and of their empty states. The placeholder in
 * `progress` is filled with a whole number by the list.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("application-list", {
  draftApplications: "Applications in Draft",
  submittedApplications: "Submitted Applications",
  noApplications: "Could not find any application for this user",
  noApplicationsInDraft: "None of your applications are in draft.",
  noApplicationsSubmitted: "None of your applications are submitted.",
  applicationType: "Application type",
  applicationId: "Application Id",
  submissionId: "Submission Id",
  status: "Status",
  submittedOn: "Submitted On",
  completed: "Completed",
  progress: "{progress}%",
  applicationApproved: "This application has been processed to completion. Please contact the bank for further information.",
});
