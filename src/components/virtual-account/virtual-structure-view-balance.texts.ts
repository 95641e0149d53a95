/*
 * Holds the labels of the balance window, with accordionText as the heading above the
 * contributions by currency.
 */
import { bundle } from "@/resources/bundle";

/**
 * Some keys differ from the fields they label, as benefitsFromPool does from benefitFromPool, so
 * the window pairs them one by one.
 */
export const nls = bundle("virtual-structure-view-balance", {
  accountNumber: "Account Number",
  accountCurrency: "Account Currency",
  ownBalance: "Own Balance",
  childContri: "Child Contributions",
  totalbal: "Total Balance",
  overdraftAmt: "Overdraft Amount",
  blockeAmt: "Blocked Amount",
  unauthorizedDeb: "Unauthorized Debit",
  blockedChildContri: "Blocked Child Contributions",
  benefitsFromPool: "Benefit from Pool",
  avlBal: "Available Balance",
  effectAvlBal: "Effective Available Balance",
  unAuthCredit: "Unauthorized Credit",
  accordionText: "Currency wise Child Contributions",
});
