/*
 * Default wording for the address, phone and email questions of an application, kept in one bundle
 * and read by key. Words in braces, such as {number}, are slots that are filled when the text is
 * shown. Some keys occur twice: `stayingSince` is a label at the top level and an error text under
 * `messages`.
 */
import { bundle } from "@/resources/bundle";

/**
 * `reviewAddress` also works as a switch: review-address.ts uses it only if it is filled and the
 * country is US, and returns separate lines otherwise. A format can use {line1}, {city}, {state}
 * and {zip}. The second address line has no slot, because {line1} already holds both lines joined
 * together.
 */
export const nls = bundle("contact-info", {
  /** Tooltip of the button. Only some markets have one. */
  submitContact: "",
  resAddr: "Residential Address",
  prevResAddr: "Previous Residential Address",
  previousAddressRequiredText:
    "To properly verify your identity, we need details of all addresses that you have resided in for the past two years.",
  address: "Address",
  copyAddress: "Default as that of Primary Applicant",
  stayingSince: "Staying Since",
  accomodationType: "Accommodation Type",
  landlord: "Landlord",
  landlordname: "Landlord's Full Name",
  landlordPhone: "Landlord's Phone Number",
  monthlyRent: "Monthly Rent",
  mortgageToggleText: "Do you pay mortgage?",
  monthlyMortgage: "Monthly Mortgage",
  phoneAndEmail: "Phone and Email",
  mailingAddress: "Mailing Address",
  samePostalAddress: "Is your mailing address the same as your primary residence above?",
  poBoxes: "We will be sending all postal mail to this address. (P.O. Boxes are not allowed)",
  contactInformation:
    "We may contact you with important information about your account on your primary phone number. If you have provided a mobile number as primary, we may also send you alerts via SMS. You may contact us at any time to change the preferences.",
  primaryPhoneNumber: "Primary Phone Number",
  alternateNumber: "Alternate Phone Number",
  phoneType: "Phone Type",
  phone: "Phone Number",
  /** Labels by type, for markets where it can't be chosen. */
  phoneNumbers: { HMO: "Mobile Phone number", HPH: "Home Phone number" },
  diallingCode: "Country Code",
  /** The format of an address on one line. Empty if the review shows it on several lines. */
  reviewAddress: "",
  reviewPhoneNumber: "{contactType}: {number}",
  email: "Email",
  reenterEmail: "Re-Enter Email Address",
  emailRequirementText: "We need your valid email address so we can communicate important information to you regarding your application.",
  messages: {
    stayingSince: "Please enter a valid date",
    accomodationType: "Please select an accommodation type",
    phoneType: "Please select a phone type",
    phoneNumber: "Please enter a valid phone number",
    email: "Please enter a valid email address",
    confirmEmail: "Please confirm your email address",
    emailAddressMatching: "The email addresses do not match. Please try again",
  },
});
