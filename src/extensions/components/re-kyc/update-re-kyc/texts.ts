import { bundle } from "@/resources/bundle";

export const nls = bundle("update-re-kyc", {
  label: {
    statusHead: "ReKYC",
    confirmMessage: "Your KYC details have been renewed.",
    failed: "Your KYC details could not be renewed. Please try again later.",
    notDue: "Your KYC isn't due. There is nothing to do.",
    intro: "Once in a while banks have to renew what they know of their customers. Please look at your details.",
    customerId: "Customer ID",
    name: "Name",
    birthDate: "Date of Birth",
    address: "Permanent Address",
    mobile: "Mobile Number",
    email: "Email",
    dueOn: "Due On",
    changes: "Are these details still right?",
    same: "Yes, nothing has changed",
    documents: "Yes, and I have given the bank new documents",
    documentsHead: "New Documents",
    idProof: "Proof of Identity Given On",
    addressProof: "Proof of Address Given On",
    photograph: "Photograph Given On",
    oneDocument: "Please say when you have given at least one document.",
    outdated:
      "If your contact details have changed, update them in your profile first. To change your permanent address, please visit a branch with a proof of it.",
  },
});
