/*
 * Holds the wording of the KYC renewal, which the form, its review rows and the update request
 * share. The request shows "failed" when the host refuses without giving a reason.
 */
import { bundle } from "@/resources/bundle";

/**
 * The two answers both begin with "Yes", since changed contact details or a changed address can't
 * be entered here: "outdated" tells customers where to go instead.
 */
export const nls = bundle("update-re-kyc", {
  label: {
    statusHead: "ReKYC",
    confirmMessage: "Your KYC details have been renewed.",
    failed: "We couldn't renew your KYC details. Please try again later.",
    notDue: "Your KYC isn't due. No action is needed.",
    intro: "From time to time, banks have to update their customers' details. Please check yours.",
    customerId: "Customer ID",
    name: "Name",
    birthDate: "Date of Birth",
    address: "Permanent Address",
    mobile: "Mobile Number",
    email: "Email",
    dueOn: "Due On",
    changes: "Are these details still correct?",
    same: "Yes, nothing has changed",
    documents: "Yes, and I have given the bank new documents",
    documentsHead: "New Documents",
    idProof: "Proof of Identity Given On",
    addressProof: "Proof of Address Given On",
    photograph: "Photograph Given On",
    oneDocument: "Please enter the date for at least one document.",
    outdated:
      "If your contact details have changed, update them in your profile first. To change your permanent address, please visit a branch with proof of it.",
  },
});
