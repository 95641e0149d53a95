import { bundle } from "@/resources/bundle";

export const nls = bundle("amount-input", {
  currencyValidation: "Invalid Currency",
  amountValidation: "Please enter a valid amount",
  minAmountValidation: "Please enter more than minimum amount",
  maxAmountValidation: "Please enter less than maximum amount",
  currency: "Currency",
});
