/*
 * Builds a report on instructions from the shared registrationReport. This code supplies only what
 * differs: the heading, the functions that find and download the rows, and the columns. The status
 * column also gets options made from nls.statuses, the texts for its codes.
 */
import { optionsOf } from "@/framework/elements/api/display/options";
import { downloadInstructions, fetchInstructions } from "../registered-cards";
import { registrationReport } from "../registration-report";
import { nls } from "../registrations.texts";

const { creditcard: labels } = nls;

export default registrationReport({
  heading: labels.siReport,
  find: fetchInstructions,
  download: downloadInstructions,
  columns: [
    { key: "creditCard", label: labels.creditCardNumber },
    { key: "customerName", label: labels.customerName },
    { key: "maximumAmount", label: labels.maximumAmount },
    { key: "validFrom", label: labels.validFrom },
    { key: "validTo", label: labels.validTo },
    { key: "accountId", label: labels.accountNumber },
    { key: "status", label: labels.status, options: optionsOf(nls.statuses) },
  ],
});
