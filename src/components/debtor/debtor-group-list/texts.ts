/*
 * Holds the texts of the debtor list.
 */
import { bundle } from "@/resources/bundle";

/**
 * `{name}` in `delete` is filled with the nickname. `deleted` is put straight after it, so its
 * hyphen separates the two: "Pierre-Debtor account is deleted."
 */
export const nls = bundle("debtor-group-list", {
  debtors: {
    addnewdebtors: "Add New Debtors",
    labels: {
      header: "Debtor List",
      biccode: "BIC code",
      iban: "IBAN",
      searchBy: "Name",
      requestmoney: "Request Money",
      deleteDebtor: "Delete Debtor",
      none: "You have no debtors yet.",
    },
    message: {
      deleted: "-Debtor account is deleted.",
      delete:
        "You are about to delete a Debtor- {name} from your list. The Debtor will be deleted from the application  & all details will be lost! Are you sure you want to proceed?",
    },
  },
});
