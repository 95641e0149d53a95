/*
 * Holds the texts of the step for paying fees, including the messages for choices that are
 * required.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("application-fees-input", {
  applicationTreatment: "How should the application fee be treated ?",
  feeSuummary: "Fee Summary",
  payFromAccount: "Pay from this Account",
  messages: {
    feeAction: "Please specify Action",
    accountNumber: "Please enter an  account number",
  },
});
