import { bundle } from "@/resources/bundle";

export const nls = bundle("historical-statement", {
  selectAccount: "Select Account",
  fromDate: "From Date",
  toDate: "To Date",
  format: "Output Format",
  downloadAs: "Download As",
  toDateToolTip: "Enter a date within two years from the Start date",
  errorFromGreaterThanTo: "From Date should fall before To Date",
  error2Years: "Please select date range not exceeding 2 years",
  noAccounts: "Please select an account to continue.",
  note: "Download Historical Account Statement",
  note1: "Account Statement is available from Maximum of 20000 transaction with a time limit of 5 years.",
  note3: "You will be able to download and save a maximum of 20000 transactions at one time.",
  note4: "Incase the number of transactions exceed 20000, you will have to download it in parts by adjusting the date range.",
});
