/*
 * Texts for facility applications. The keys of the categories equal the codes in facilityCategory,
 * so changing one breaks labels and filters.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("facility-application", {
  categories: {
    TermLoan: "TERM LOAN",
    ProjectFinance: "PROJECT FINANCE",
    WorkingCapitalFinance: "WORKING CAPITAL",
    AccountReceivableFinance: "ACCOUNT RECEIVABLES",
    OverDraftFinance: "OVER DRAFT FINANCE",
    Guarantee: "GUARANTEE",
    LettersofCredit: "LETTER OF CREDIT",
  },
});
