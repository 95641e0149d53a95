/*
 * Holds the labels of the two lists, and the messages for a half-made choice.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("loan-tenure", {
  tenure_year: "Years",
  tenure_month: "Months",
  messages: {
    month: "Please select a month",
    year: "Please select a year",
  },
});
