/*
 * Holds the wording for adding, changing and replicating a nominee, shared by the flow, its fields
 * and the list of existing nominees.
 */
import { bundle } from "@/resources/bundle";

/**
 * The `add` and `edit` keys under `headers`, `review` and `success` are what the flow's `kindOf`
 * and `kind` return, so they have to be renamed together. The keys of `accountTypeDescription` are
 * account modules or types as they occur in the records: `RD` becomes "Recurring Deposit". A code
 * without an entry gets no description in the list of existing nominees.
 */
export const nls = bundle("add-edit-nominee", {
  headers: { add: "Add Nominee", edit: "Edit Nominee", view: "View Nominee", delete: "Delete Nominee" },
  nomineeDetails: {
    heading: "Nomination Details",
    accountNumber: "Account Number",
    name: "Nominee Name",
    dateOfBirth: "Nominee Date of Birth",
    relation: "Relationship",
    address: "Nominee Address",
    phone: "Nominee Phone",
    email: "Nominee Email",
    nomineeId: "Nominee ID",
    guardianNote: "Enter Guardian details since nominee is a minor below 18 years:",
    minor: "Guardian details since nominee is a minor below 18 years:",
    guardianName: "Guardian Name",
    guardianAddress: "Guardian Address",
    guardianAge: "Guardian Age",
    guardianPhone: "Guardian Phone",
    guardianEmail: "Guardian Email",
    guardianRelation: "Guardian Relation",
  },
  nominationType: {
    label: "Nomination Type",
    new: "Add New",
    existing: "Replicate Existing Nominee",
    select: "Select Nominee",
    none: "You do not have any existing nominee available for selection.",
    columns: { name: "Nominee Name", type: "Account Type", holder: "Account Name", number: "Account Number" },
  },
  accountTypeDescription: { CSA: "Current and Savings", TRD: "Term Deposit", RD: "Recurring Deposit" },
  review: {
    add: "You Initiated a request for adding nominee details. Please review details before you confirm!",
    edit: "You Initiated a request for editing nominee details. Please review details before you confirm!",
  },
  success: { add: "Add nominee Successful.", edit: "Edit Nominee Successful.", delete: "Delete Nominee Successful." },
});
