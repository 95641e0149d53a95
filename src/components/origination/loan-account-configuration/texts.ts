/*
 * Provides the labels and messages for the fixed rate, the interest-only period, the repayment
 * frequencies, redraw and statements. The texts under `messages` ask for an entry that is missing:
 * one of the two terms or a frequency.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("loan-account-configuration", {
  fixedTerm: "Fixed rate for the initial period",
  fixedTermDuration: "Fixed Rate Term",
  variableTermDuration: "Variable Term Duration",
  wantIOI: "Pay only interest for the initial period",
  enterIOITerm: "Interest Only Term",
  enterIOIFrequency: "Interest Only Repayment Frequency",
  enterEIPIFrequency: "Principal and Interest Repayment Frequency",
  frequencyForStatement: "Statement Frequency",
  availRedrawFacility: "Avail Redraw Facility",
  statementRequired: "Statement Required",
  messages: {
    fixedTermDuration: "Please enter fixed term duration",
    IOITermDuration: "Please enter IOI term duration",
    frequency: "Please enter frequency",
  },
});
