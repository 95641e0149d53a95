/*
 * Holds the wording for three related tasks: the transfer to a saved beneficiary, the transfer to
 * any address or account, and the creation of a beneficiary. Both transfers share one form, which
 * takes most of its labels from the first group and just a few from the last.
 */
import { bundle } from "@/resources/bundle";

/**
 * The header of the first group is also the label of the link that leads from a newly added
 * beneficiary to the transfer, so a change shows up in both places.
 */
export const nls = bundle("transfer-payee-upi", {
  transferPayeeUpi: {
    header: "Transfer Money",
    payeeVpa: "Beneficiary VPA",
    account: "Account",
    transferFrom: "Transfer From",
    transferTo: "Transfer To",
    amount: "Amount",
    note: "Note",
    vpa: "VPA",
    payeeAccountNo: "Beneficiary Account Number",
    confirmAccountNo: "Confirm Account Number",
    ifscCode: "IFSC Code",
    accountName: "Account Name",
    newPayee: "Add VPA Beneficiary",
    addPayee: "You have no beneficiaries with a VPA yet.",
    reviewHeaderMsg: "You have initiated a request to transfer money. Please review the details before you confirm!",
  },
  upiPayee: {
    header: "VPA Beneficiary",
    reviewHeaderMsg: "You have initiated a request to add a new VPA Beneficiary.Please review the details before you confirm.",
    payeeName: "Beneficiary Name",
    payeeVpa: "Beneficiary VPA",
    accountName: "Account Name",
    nickName: "Nick Name",
  },
  adhocTransferVpa: { header: "Adhoc Transfer", transferTo: "Transfer to", bankName: "Beneficiary Bank" },
});
