/*
 * Supplies the label and error messages for entering an amount.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("amount-input", {
  currencyValidation: "Invalid Currency",
  amountValidation: "Please enter a valid amount",
  currency: "Currency",
});
