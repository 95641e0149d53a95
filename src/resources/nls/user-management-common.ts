/*
 * Texts shared by user management screens: user types, the check whether a user name is free,
 * messages for invalid fields and the roles of a segment.
 */
import { bundle } from "@/resources/bundle";

/**
 * These entries only word the rules. The characters that empNoValidation lists are not enforced
 * here, so a changed rule needs its text changed too. OrganizationName is also an error message,
 * despite its key.
 */
export const nls = bundle("user-management-common", {
  userTypes: { administrator: "Administrator", corporateuser: "Corporate User", retailuser: "Retail User" },
  checkAvailability: "Check Availability",
  available: "Available",
  userExists: "Given Username is already present in the underlying identity store",
  backMessage: "If you go back all changes made will be lost. Are you sure you want to go back?",
  OrganizationName: "Enter Valid Organization Name",
  managerNameValidation: "Enter Valid Manager Name",
  empNoValidation: "Invalid characters entered. Allowed characters include A-z and 0-9.",
  userNameValidation: "Enter Valid User Name",
  emailValidation: "Enter Valid Email Id",
  firstNameValidation: "Enter Valid First Name",
  middleNameValidation: "Enter Valid Middle Name",
  lastNameValidation: "Enter Valid Last Name",
  mobNoValidation: "Enter a valid Mobile Number",
  landlineNoValidation: "Enter Valid Landline Number",
  duplicateEntity: "Duplicate entities not allowed.",
  segmentRoles: "Assigned Application Roles for Segment :",
  segmentNoRole: "Selected Segment doesn't contain any role.",
});
