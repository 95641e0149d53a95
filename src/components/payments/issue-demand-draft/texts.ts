/*
 * Holds the texts of the demand draft form, including its two headings: one for saved
 * beneficiaries, one for one-time drafts.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("issue-demand-draft", {
  domestic: "Domestic",
  international: "International",
  draftType: "Draft Type",
  favouring: "Favouring",
  payableAt: "Payable At",
  country: "Country",
  city: "City",
  transferFrom: "Transfer From",
  note: "Note",
  addPayee: "Add Beneficiary",
  noPayee: "You have no beneficiaries for demand drafts yet.",
  issueDraft: "Issue Demand Drafts",
  adhocDraft: "One-Time Demand Draft",
});
