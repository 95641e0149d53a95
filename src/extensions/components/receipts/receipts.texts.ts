/*
 * Holds the texts that the three receipt screens share. Some of the keys matter beyond this file,
 * as the shared screen builds its rows and options from them.
 */
import { bundle } from "@/resources/bundle";

/**
 * A receipt's rows follow the order of "details", and each key names the member to show. The keys
 * of "taxTypes" are the codes sent to the bank.
 */
export const nls = bundle("download-pdf", {
  headers: {
    army: "Army Relief Acknowledgement Reciepts",
    pm: "Reprint Pm  Relief Fund Ack",
    challan: "Regenerate Challan",
  },
  taxType: "Tax Type",
  taxTypes: { D: "Direct Tax", I: "Indirect Tax" },
  fromDate: "From Date",
  toDate: "To Date",
  tooLong: "Please select date range not exceeding 5 years",
  note: "Note: The date range should not exceed 5 years",
  download: "Print / Download",
  details: {
    name: "Name",
    address1: "Address1",
    address2: "Address2",
    city: "City",
    state: "State",
    country: "Country",
    panCard: "Pan Card",
    branchAddress1: "Branch Address 1",
    branchAddress2: "Branch Address 2",
    emailId: "Email ID",
    mobileNo: "Mobile Number",
    phoneNo: "Phone number",
    amount: "Amount",
    amountInWords: "Amount in words",
    txnDateTime: "Transaction Date and Time",
    hostRefNo: "Bank Reference No",
  },
});
