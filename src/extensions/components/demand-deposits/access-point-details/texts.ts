import { bundle } from "@/resources/bundle";

export const nls = bundle("access-point-details", {
  accessPoints: {
    APINTERNET: "Internet Banking Access",
    APMOBAPP: "Mobile Banking Access",
    APMOBRESP: "Mobile Responsive Access",
    APSOFTTOKEN: "APSOFTTOKEN",
  },
  proceed: "Save",
  view: "View",
  download: "Download",
  labels: { balanceCertificate: "Balance Certificate" },
  heading1: "Certificate Of Balance Standing to the Credit / Debit of Parties",
  line1: "Dear Sir,",
  line2: "I hereby certify that the balance standing to the Credit of the account No {casaAccountNo} of ,{customerFullName}",
  line3:
    "with Brimora Bank {branchName} at the close of business on {finalDate} was {balStanding} ( {creditDebitFlag} of {balStandingInWords} ).",
});
