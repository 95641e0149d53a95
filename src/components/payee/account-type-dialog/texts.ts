/*
 * Holds the dialog's texts. The keys of `kinds` are also the names of the forms that are opened,
 * so they can't be changed like texts.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("account-type-dialog", {
  payments: {
    payee: {
      header: "Add New Beneficiary",
      question: "What type of Beneficiary would you like to add?",
      kinds: { "bank-account-payee": "Bank Account", "demand-draft-payee": "Demand Draft", "peer-to-peer-payee": "Peer To Peer" },
      hints: { "bank-account-payee": "Click to Open a bank account", "demand-draft-payee": "Click to add a demand draft" },
      ok: "Ok",
    },
  },
});
