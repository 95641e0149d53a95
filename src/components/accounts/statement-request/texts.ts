/*
 * Holds the texts that the forms, the reviews and the check of the period share for both media.
 * The errors spell out their limits, so they have to change together with the rules for periods:
 * error10Years belongs to a maximum length of 1 year, error5YearsFromCurrentDate to one of 5
 * years.
 */
import { bundle } from "@/resources/bundle";
import { confirmationMsg } from "@/resources/nls/confirmation-msg";

export const nls = bundle("statement-request", {
  statementRequest: {
    selectAccount: "Select Account Number",
    fromDate: "From Date",
    toDate: "To Date",
    account: "Account Number",
    title: "Request Statement",
    review: "Review",
  },
  header: "Request Statement",
  reviewHeader: "You initiated a request for Account Statement. Please review details before you confirm!",
  errorMessage: {
    errorFromGreaterThanTo: "From Date should fall before To Date",
    error5Years: "Please select date range not exceeding 5 years",
    error5YearsFromCurrentDate: "Please select date range not exceeding 5 years from Current Date",
    error1Years: "Please select date range not exceeding 1 year",
    error10Years: "Please select the from date not exceeding 10 years from Current Date",
  },
  confirmationMsg,
});
