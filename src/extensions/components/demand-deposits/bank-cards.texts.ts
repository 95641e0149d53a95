import { bundle } from "@/resources/bundle";

/** Texts that the bank's own debit card screens share. */
export const nls = bundle("bank-cards", {
  cardNum: "Card Number",
  cardError: "Please Select a Card",
  currentStatus: "Current Status:",
  currentLimit: "Current Limit",
  maximumLimit: "Maximum Limit",
  newLimit: "New Limit",
  limitsNote: "Min: Rs.{min} Max: Rs.{max}",
  invalidLimitInput: "Please enter a valid amount. Decimals are not allowed.",
  limitError: "Please Enter New Limit",
  enabled: "Enabled",
  disabled: "Disabled",
  uses: {
    Atm: "Cash Withdrawal Limit",
    Pos: "Purchase Limit",
    Ecom: "Online Shopping Limit",
    Conless: "Contactless Limit",
  },
  areas: { dom: "Domestic Limits", intl: "International Limits" },
});
