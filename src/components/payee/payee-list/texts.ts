/*
 * Holds the labels of the list that shows payees without their groups. `creatorName` is a pattern:
 * its placeholders have to match the fields of the name that `creatorOf` passes to `format`.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("payee-list", {
  beneficiaryDetails: {
    title: "Beneficiaries",
    create: "Add New",
    accounts: "Accounts",
    dd: "Demand Drafts",
    placeholderName: "Beneficiary Name",
  },
  tableHeaders: {
    beneficiaryName: "Beneficiary Name",
    accountType: "Account Type",
    accountDetails: "Account Details",
    nickName: "Nickname",
    createdBy: "Created By",
    draftFavour: "Draft Favouring",
    draftType: "Draft Type",
    tableHeader: "Beneficiary Details List",
  },
  payee: { availableFor: "Access Type", creatorName: "{firstName} {lastName}", navBarDescription: "Beneficiary List" },
});
