/*
 * Labels and messages of the wallet holder's profile. The two `invalid` texts go to the name rules
 * of the form, and `updated` appears after a successful save.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("wallet-profile", {
  heading: "My Profile",
  lastLoginTime: "Last Login Time",
  personalInformation: "Personal Information",
  contactInformation: "Contact Information",
  name: "Name",
  firstName: "First Name",
  lastName: "Last Name",
  invalidFirstName: "Please enter a valid First Name",
  invalidLastName: "Please enter a valid Last Name",
  email: "Email",
  phoneNumber: "Phone Number",
  dateOfBirth: "Date of Birth",
  updated: "Your details have been updated successfully!!",
});
