/*
 * Holds the wording of the totals. The keys of `kinds` are the banking kinds, and `accounts` has a
 * singular and a plural form.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("td-analysis", {
  title: "Term Deposits",
  currentBalance: "Total Current Balance",
  investment: "Total Investment",
  maturity: "Total Maturity Amount",
  accounts: { one: "{count} Account", other: "{count} Accounts" },
  kinds: { CON: "Conventional", ISL: "Islamic" },
  choose: "Choose Only One Option",
  none: "You do not have any deposits with us.",
  open: "Open a new TD Account?",
});
