/*
 * Holds the texts for the daily limits on new payees. The keys in `accounts` and `drafts` are
 * payee types, and `countRows` makes a row for each of them in the order written here. Moving a
 * key therefore moves its row, and a key that matches no stored type gives a row without a number.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("payee-restrictions", {
  header: "Beneficiary Restriction Setup",
  notMaintained: "Beneficiary Restriction Setup for this user segment has not been set up yet",
  setUpNow: "Set Up Now",
  view: "View",
  userSegment: "User Segment",
  userType: "User Type",
  accountpayee: "Account Beneficiary",
  draftpayee: "Draft Beneficiary",
  totalpayeecount: "Cumulative Beneficiary Restriction",
  totalpayeepermittedperday: "Total number of Beneficiaries permitted per day",
  payeepermittedperday: "Beneficiaries per day",
  effectiveDateWarning: "Changes done will be effective from next day",
  successmsg: "Maintenance Saved Successfully.",
  reviewHeader: "You initiated a payment for Beneficiary count maintenance. Please review details before you confirm!",
  tooMany: "No type can have more than all together.",
  accounts: { INTERNAL: "Internal Payment", DOMESTIC: "Domestic Payment", INTERNATIONAL: "International Payment" },
  drafts: { DOMESTICDEMANDDRAFT: "Domestic demand draft", INTERNATIONALDEMANDDRAFT: "International demand draft" },
});
