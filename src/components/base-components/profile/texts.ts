/*
 * Holds the wording of the profile page, its editor and its messages. The entry `name` is a
 * template: its placeholders must match the keys of the objects that the page and the view model
 * give to `format`.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("profile", {
  heading: "My Profile",
  personalInformation: "Personal Information",
  contactInformation: "Contact Information",
  name: "{firstName} {lastName}",
  lastLoginTime: "Last Login Time",
  dob: "Date of Birth",
  email: "Email",
  phone: "Phone Number",
  fax: "Fax",
  address: "Communication Address",
  otherAddress:
    "Your permanent address, where cards and drafts may be sent, won't change. To update it, please visit a branch with proof of address.",
  panCard: "Pan Card",
  aadharCard: "Aadhar Card",
  download: "Download",
  downloadFile: "Download Profile",
  confirm: "Confirmation",
  successMessage: "Your details have been updated successfully!!",
  save: "Save",
  ok: "Ok",
  userName: "Name",
  countryCode: "Country Code",
});
