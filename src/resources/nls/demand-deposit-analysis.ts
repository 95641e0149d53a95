/*
 * Supplies the texts for a summary of savings and current accounts. accountCount has a form for
 * one and a form for other numbers: "1 Account", but "3 Accounts".
 */
import { bundle } from "@/resources/bundle";

/**
 * buttonsetBinding puts the number before the label, as in "2 Islamic".
 */
export const nls = bundle("demand-deposit-analysis", {
  accountType: {
    conventional: "Conventional",
    islamic: "Islamic",
  },
  accountCount: { one: "{count} Account", other: "{count} Accounts" },
  buttonsetBinding: "{count} {label}",
  analysis: {
    title: "Savings & Current",
    balance_heading_main: "Total Net Balance",
    selectOption: "Choose Only One Option",
    noData: "You do not have any savings or current account with us.",
    negativeBalanceDisclaimer: "*Accounts with negative balance will not be displayed here.",
    bottomText: "Open a new Saving Account?",
  },
});
