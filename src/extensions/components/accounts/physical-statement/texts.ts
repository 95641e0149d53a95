/*
 * States the limit of five years that the form and flow set as `years`.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("bank-physical-statement", {
  dateNote:
    "Note: Customer can generate Statement for a period upto 5 years only (i.e. Difference between From date and To date should not be more than 5 years)",
});
