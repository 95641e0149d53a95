import { bundle } from "@/resources/bundle";

/** What lists say of payees, and what is done with one. */
export const nls = bundle("payee", {
  acctype: "Account Type",
  accountNumber: "Account Number",
  accountName: "Account Name",
  bnkdetails: "Bank Details",
  drafttype: "Draft Type",
  nickname: "Nickname",
  payAtCity: "Pay At City",
  payAtCountry: "Pay At Country",
  details: "Account Details",
  emailOrMobile: "Email / Mobile",
  type: {
    INTERNAL: "Internal",
    DOMESTIC: "Domestic",
    INTERNATIONAL: "International",
    DEMANDDRAFT: "Demand Draft",
    PEERTOPEER: "Peer to peer",
    VPA: "UPI",
  },
  drafts: { DOM: "Domestic", INT: "International" },
  access: { SHARED: "Public", NONSHARED: "Private" },
  pay: "Pay",
  view: "View/Edit",
  delete: "Delete",
  deletePayee: "Delete Beneficiary",
  deleteQuestion: "Are you sure you want to delete {name}?",
  deletesuccess: "{name} Account was deleted.",
  initiated: "Your request has been initiated successfully.",
  completed: "Completed",
  successful: "Successful!",
});
