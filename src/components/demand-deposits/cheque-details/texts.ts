/*
 * Labels the cheque number fields; one message serves for missing numbers and reversed ranges
 * alike.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("cheque-details", {
  chequeDetails: {
    chequeDetails: "Give Cheque Details",
    number: "Number",
    range: "Range",
    chequeNumber: "Cheque Number",
    from: "From",
    to: "To",
  },
  messages: { chequeNumber: "Please enter a valid cheque number" },
});
