/*
 * Holds the texts that the search, the form and the review of transaction groups share. Some keys
 * don't tell where their text appears, so look up the uses before changing one: transactionId
 * heads the column of running numbers, and select_role labels the choice of transactions.
 */
import { bundle } from "@/resources/bundle";

/**
 * The key deleteMessage occurs twice. The one under fieldname names the deletion as a transaction,
 * while the one under common is the question asked beforehand. transactionGroupCreate is the
 * heading for both creating and editing, so its text mentions neither.
 */
export const nls = bundle("transaction-group", {
  headers: { transactiongroupheader: "Transaction Group Maintenance" },
  fieldname: {
    transactionGroupCreate: "Transaction Group",
    transactionGroupCode: "Group Code",
    transactionGroupDesc: "Group Description",
    transactionId: "Sr No.",
    transactions: "Transactions",
    transactionsCount: "No of Transactions",
    select_role: "Select Transactions",
    transactionGroupList: "Transaction Group Data",
    createHeader: "Create and Maintain Transaction Groups",
    createMessage: "You can create new Transaction Groups by clicking on create.",
    readinfo: "Transaction Group Details",
    readMessage:
      "You may edit or delete this Transaction Group. Using edit option, you can add or remove the transactions. Group can be deleted if not associated with any limit package and the package is not mapped at various levels.",
    createInfoHeader: "Want to define limits for a transaction group?",
    createInfoMessage:
      "Create a group and add multiple transactions to a group. Similarly you can create multiple groups. Access Limit Package Management for defining limits for a group of transactions.",
    updateMessage:
      "You can add or remove the transactions from a group. Already utilized limits for a transactions you are removing from a group will not be reversed. Similarly for any new transaction, group limits will be effective for the transactions initiated post group modification.",
    noDescription: "Please enter either Transaction Group Code or Transaction Group Description.",
    addReviewHeaderMsg: "You Initiated a request for creating Transaction group. Please review details before you confirm!",
    editReviewHeaderMsg: "You Initiated a request for editing Transaction group. Please review details before you confirm!",
    deleteMessage: "Transaction Group Deletion",
  },
  common: { deleteMessage: "Are you sure you want to delete this Transaction Group?", delete: "Delete" },
});
