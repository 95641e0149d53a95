/*
 * Supplies headings for the sections of the user form, the record page and the rows that describe
 * a user.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("user-management-headers", {
  createpanel: "Create New User",
  profileinfo: "Personal Information",
  updatepanel: "Edit User",
  employeeinfo: "Employee Details",
  contactDetails: "Contact Details",
  limitnRoles: "Limits & Roles",
  userManagement: "User Management",
  deviceRegistration: "Device Registration",
  pushNotification: "Push Notification",
});
