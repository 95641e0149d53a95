import { bundle } from "@/resources/bundle";

export const nls = bundle("user-management-common", {
  checkAvailability: "Check Availability",
  available: "Available",
  userExists: "Given Username is already present in the underlying identity store",
  backMessage: "If you go back all changes made will be lost. Are you sure you want to go back?",
  duplicateEntity: "Duplicate entities not allowed.",
  segmentRoles: "Assigned Application Roles for Segment :",
  segmentNoRole: "Selected Segment doesn't contain any role.",
});
