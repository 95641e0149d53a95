/*
 * Holds the wording of the balance letter as templates. Placeholders must match, including upper
 * and lower case, the fields of the bank's answer or the values that the screen derives from it;
 * the bank's name is inserted when the module loads.
 */
import { bank } from "@/resources/bank";
import { bundle } from "@/resources/bundle";

export const nls = bundle("bank-balance-certificate", {
  labels: { balanceCertificate: "Balance Certificate" },
  heading1: "Certificate Of Balance Standing to the Credit / Debit of Parties",
  dpcode: "DP CODE : {branchCode}",
  countryandzip: "{country} - {zip}",
  sides: { credit: "Credit", debit: "Debit" },
  asOnDate: "As On Date",
  to: "To",
  line1: "Dear Sir/Madam,",
  line2: "This is to certify that the balance standing to the {CreditDebitFlag} of the account No {casaAccountNo} of ,{customerFullName}",
  line3: `with ${bank.name} {branchName} at the close of business on {finalDate} was {balStanding} ( {creditDebitFlag} of {balStandingInWords} ).`,
});
