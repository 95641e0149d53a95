import { bundle } from "@/resources/bundle";

/** Texts that several screens for debtors use. */
export const nls = bundle("debtor", {
  debtors: {
    managedebtor_header: "Manage Debtors",
    confirmAddDebtor: "Add Debtor",
    addnewRelationShip: "Add New",
    confirmEditDebtor: "Edit Debtor",
    debtorName: "Debtor Name",
    debtorIban: "Debtor IBAN",
    accountName: "Account Name",
    bankBICCode: "Bank BIC Code",
    nickname: "Nickname",
    photo: "Photo",
    invalidIban: "Please enter a valid IBAN",
    reviewHeaderMsg: "You initiated a request for adding a Debtor. Please review details before you confirm!",
  },
});
