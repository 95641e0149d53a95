/*
 * Holds the wording of the balance widget. The keys of dropDownOptions are more than labels: the
 * screen uses them as the values of its account kind and compares them by name, so renaming one
 * here means changing the screen too.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("virtual-account-balance", {
  header: { accountBalance: "Accounts & Balances", balanceDetails: "Balance Details" },
  labels: {
    kind: "Accounts",
    title: "Virtual Account",
    mappedVirtualAccounts: "Virtual Accounts",
    mappedStructures: "Linked Structures",
    viewBalance: "View Balance",
  },
  dropDownOptions: {
    realAccountSingleCurrency: "Real Account - Single Currency",
    virtualMultiCurrencyAccount: "Virtual Multi-Currency Account",
  },
  virtualMultiCurrencyAccount: "Virtual Multi-Currency Account",
  structures: "Structures",
  realAccountName: "Real Account Name",
  realAccountNumber: "Real Account Number",
  currency: "Currency",
  amount: "Amount",
  vmcaBalanceDetails: "Virtual Multi-Currency Balance Details",
});
