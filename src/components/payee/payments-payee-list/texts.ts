import { bundle } from "@/resources/bundle";

export const nls = bundle("payments-payee-list", {
  beneficiaries: "Beneficiaries",
  beneficiary: "Beneficiary",
  accounts: "Accounts",
  peerToPeer: "Peer To Peer",
  drafts: "Demand Drafts",
  search: "Beneficiary Name",
  addNew: "Add New",
  none: "You have no beneficiaries yet.",
});
