/*
 * Supplies the wording for listing, viewing, creating, editing and deleting beneficiaries, which
 * the form and the search screen both read. The keys under `visibility` and `transactionTypes` do
 * more than name texts: both screens turn them into options, so a key has to equal the value that
 * a beneficiary's record holds, such as `PRIVATE`, with which a new one starts.
 * `createBeneMaintenance` is also compared with a transaction's name after sending, to tell a new
 * beneficiary from a changed one.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("beneficiary-maintenance", {
  heading: {
    createBeneMaintenance: "Create Beneficiary",
    viewBeneMaintenance: "View Beneficiary",
    editBeneMaintenance: "Edit Beneficiary",
    transactionDeleteName: "Delete Beneficiary",
    beneficiaryDetails: "Beneficiary / Drawee Details",
    bankDetails: "Bank Details",
    beneMaintenance: "Beneficiary Maintenance",
    createConfirmBeneficiary: "You initiated a request for Create Beneficiary. Please review details before you confirm.",
    editConfirmBeneficiary: "You initiated a request for Edit Beneficiary. Please review details before you confirm.",
  },
  messages: {
    createSuccessMessage: "Beneficiary added successfully.",
    corpMaker: "Create beneficiary submitted successfully.",
    updateSuccessMessage: "Beneficiary details updated successfully.",
    deleteSuccessMessage: "Beneficiary has been deleted.",
  },
  labels: {
    beneName: "Beneficiary / Drawee Name",
    address: "Address",
    beneBankSwiftCode: "Beneficiary / Drawee Bank Swift Code",
    bankName: "Bank Name",
    bankAddress: "Bank Address",
    nickName: "Nickname",
    accessType: "Access Type",
    applicability: "Applicability",
    applicabilityHelp: "Only ticked applications will list this beneficiary.",
    nameOrNickname: "Name or Nickname",
    deleteConfirmation: "Are you sure you want to delete this Beneficiary ?",
  },
  visibility: {
    PRIVATE: "Private",
    PUBLIC: "Public",
  },
  transactionTypes: {
    LETTEROFCREDIT: "Letter Of Credit",
    COLLECTIONS: "Collections",
    GUARANTEE: "Guarantee",
  },
});
