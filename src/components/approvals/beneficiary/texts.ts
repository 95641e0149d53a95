/*
 * Wording for the list of beneficiary approvals. Several category codes share one label: DOM and
 * UKDOMESTIC both read "Domestic".
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("beneficiary", {
  beneficiaryDetails: { labels: { title: "Beneficiaries" } },
  tableHeaders: {
    beneficiaryName: "Beneficiary Name",
    accountType: "Account Type",
    accountDetails: "Account Details",
    nickName: "Nickname",
    transactionType: "Transaction Type",
  },
  payeeCategory: {
    INDIADOMESTIC: "Domestic",
    SEPADOMESTIC: "Domestic",
    UKDOMESTIC: "Domestic",
    DOM: "Domestic",
    INTERNATIONAL: "International",
    INT: "International",
    INTERNAL: "Internal",
  },
});
