import { bundle } from "@/resources/bundle";

export const nls = bundle("user-profile-maintenance", {
  userProfileMaintenance: "User Profile Maintenance",
  personalInfo: "Personal Information",
  contactInfo: "Contact Information",
  notMaintained: "You have not yet created any Maintenance",
  reviewHeader: "You initiated a request for User Profile Maintenance. Please review details before you confirm.",
  userType: "User Type",
  everybody: "Everyone: customers, company users and bank staff",
  create: "Create",
  details: "Details to be displayed on User Profile",
  userProfileTable: "User Profile Table",
  review: "Review",
  userDetails: "User Details",
  modificationAllowed: "Modification Allowed",
});
