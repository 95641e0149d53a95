/*
 * The texts for the advisors, with the bank's name and help desk filled in when the script loads.
 */
import { bank } from "@/resources/bank";
import { bundle } from "@/resources/bundle";

/**
 * The names in braces in `contactNumber` must match the fields of an advisor's `phone`, which is
 * passed to `format` as a whole. The line break in `info` shows only because the screen sets
 * `pre-line`.
 */
export const nls = bundle("service-advisors", {
  advisorHeading: "My Advisors",
  advisorList: "Advisors List",
  fullName: "{firstName} {middleName} {lastName}",
  fullNameWithoutMiddleName: "{firstName} {lastName}",
  contactNumber: "{areaCode} {number}",
  emailTitle: "Email is {address}",
  info: `Please contact ${bank.name} for getting\nyour advisors details.`,
  bankContact: bank.helpDesk,
  call: "Click here to call",
  serviceAdvisorType: { RM: "Relationship Manager", SM: "Service Manager" },
});
