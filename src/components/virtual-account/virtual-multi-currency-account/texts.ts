/*
 * Holds the wording of the group form, its review banners and its success messages. The form
 * fields and the flow both read it.
 */
import { bundle } from "@/resources/bundle";

/**
 * Creation and change have separate headings, banners and success messages, and the flow picks
 * between them. validityMessage is passed as the required prop of the rows field, in place of a
 * plain true. The heading for viewing and the deletion texts come from the search page's bundle
 * instead, so changes to those belong there.
 */
export const nls = bundle("virtual-multi-currency-account", {
  creation: "Create Virtual Multi-Currency Account",
  modification: "Modify Virtual Multi-Currency Account",
  virtualMultiCurrencyAccountGroup: "Virtual Multi-Currency Account Group",
  virtualMultiCurrencyAccountId: "Virtual Multi-Currency Account Number",
  virtualMultiCurrencyAccountIdPlaceholder: "Type Account Number",
  virtualMultiCurrencyAccountName: "Virtual Multi-Currency Account Name",
  virtualMultiCurrencyAccountNamePlaceholder: "Type Account Name",
  selectCurrency: "Currency",
  selectAccount: "Account",
  defaultCurrency: "Default Currency",
  selectCurrencyAndAccount: "Select Currency and Account to create a group.",
  goToOverview: "Go To Overview",
  multiCurrencyAccountCardText: "Create More Virtual Multi-Currency Accounts",
  reviewBannerMessage: "You initiated a request to create a Virtual Multi-Currency Account. Please review details before you confirm!",
  reviewBannerUpdateMessage:
    "You initiated a request to modify an existing Virtual Multi-Currency Account. Please review the details before you confirm!",
  successCreateMessage: "Virtual Multi-Currency Account created successfully.",
  successUpdateMessage: "Virtual Multi-Currency Account updated successfully.",
  validityMessage: "Please select at least one account  to be part of the Virtual Multi-Currency Account",
  noRealAccountMessage: "You do not have any single currency Real Accounts available to create a Virtual Multi-Currency Account.",
});
