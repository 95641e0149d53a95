/*
 * Holds the texts for opening a term deposit, registered under "bank-td-open": labels, the note on
 * simple interest, the notice about late opening, the declaration on joint deposits and the
 * wording for picking a branch by state and city.
 */
import { bundle } from "@/resources/bundle";

/**
 * `opensLater` ends in a question, so it has to be shown where the customer can agree or decline;
 * `note` only has an OK.
 */
export const nls = bundle("bank-td-open", {
  category: "Deposit Category",
  depositAmount: "Deposit Amount",
  note: {
    title: "NOTE",
    text: "FDR provides Simple Interest without Compounding. For better interest with compounding select ZDR.",
    ok: "OK",
  },
  noProducts: "No Products mapped to the user",
  opensLater:
    "Dear Customer, Please note that the Term Deposit Account opened after start of Bank's central maintenance activities (generally between IST 6:30PM TO IST 12:00 AM) will be opened in next calendar date and Interest will be calculated from that date. Do you wish to continue?",
  declaration: {
    heading: "Declaration",
    joint:
      "You can't borrow against a joint deposit or close it before it matures. Only the first named depositor gets the tax benefit of a tax saver.",
  },
  branch: {
    heading: "Branch",
    HOME: "Home Branch",
    OTHER: "Other Branch",
    state: "State",
    city: "City",
    branch: "Branch",
    missing: "Select a branch using the Search Option to proceed.",
  },
});
