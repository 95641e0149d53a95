/*
 * Holds the wording of the widget that totals balances by currency, including the caption on which
 * accounts are left out.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("virtual-account-position-by-currency", {
  title: "Position By Currency",
  selectEntity: "Select any Virtual Entity Id",
  selectProduct: "Select any Product",
  currency: "Currency",
  numberOfVirtualAccounts: "Virtual Accounts",
  balance: "Balances",
  virtualEntity: "Virtual Entity",
  product: "Product",
  linkedOnly: "Accounts that aren't linked yet aren't counted.",
});
