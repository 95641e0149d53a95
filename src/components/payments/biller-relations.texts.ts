/*
 * Texts about the customer's billers, grouped by use: `billers` for the list, `add` for a new
 * registration and `details` for a single biller. The groups overlap, as the details also take
 * their deletion label and some of their outcome messages from `billers`. Words in braces are
 * filled in by `format` and must match the keys that its callers pass: `{name}` in the list's
 * `confirmDelete`, but `{billerName}` in the `confirmDelete` and `deleted` of `details`.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("biller-list", {
  billers: {
    addnewbiller: "Add New Biller",
    header: "Billers List",
    manageBillers: "Manage Billers",
    tableheader: "Biller List Details",
    billerName: "Biller Name",
    nickname: "Nickname",
    category: "Category",
    relationshipnum: "Relationship Number",
    searchBy: "Biller Name or Relationship Number",
    confirmDelete:
      "You are about to delete a Biller- {name} from your list. The Biller will be deleted from the application & all details will be lost! Are you sure you want to proceed?",
    menuoptions: { pay: "Pay", viewedit: "View/Edit", delete: "Delete" },
    nobiller: "No Biller Added",
    deleteBiller: "Delete Biller",
    deletesuccess: "Biller Deleted Successfully",
    editsuccess: "Biller Edited Successfully",
    corpMaker: "You have successfully initiated the transaction.",
  },
  add: {
    header: "Biller Registration",
    billeradd: "Add Biller",
    addMessage: "Biller added successfully.",
    relationship1: "Relationship No 1",
    relationship2: "Relationship No 2",
    relationship3: "Relationship No 3",
    reviewHeaderMsg: "You initiated a request for Biller Registration. Please review details before you confirm!",
  },
  details: {
    header: "Biller Details",
    edit: "Edit Biller",
    reviewHeaderEditMsg: "You initiated a request for editing Registered Biller. Please review details before you confirm!",
    confirmDelete: "Are you sure you want to delete {billerName} from your biller list?",
    deleted: "Biller {billerName} has been deleted!",
  },
});
