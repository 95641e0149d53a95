/*
 * Holds the texts of the nickname header and its dialog. `add` and `edit` name both the button and
 * the dialog, `addText` and `editText` are the button's tooltips.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("account-nickname", {
  searchFields: {
    labels: {
      nicknameInput: "Enter Nickname",
      netBalance: "Net Balance",
      outStandingAmount: "Total Outstanding Amount",
      saveButton: "Save Nickname",
      edit: "Edit Nickname",
      editText: "Click here to Edit nickname",
      delete: "Delete Nickname",
      add: "Add Nickname",
      addText: "Click here to Add Nickname",
    },
  },
  messages: { invalidNickname: "Please enter valid Nickname" },
});
