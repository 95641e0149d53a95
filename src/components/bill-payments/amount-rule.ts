import { errors } from "./register-biller.texts";

const { amountError, invalidAmountErrorMessage } = errors.validationErrors;

/** Checks for the amounts that billers are paid. A figure with too many digits gets the same message as one with too many decimals. */
export const billAmount = {
  tooLow: amountError,
  tooManyDecimals: invalidAmountErrorMessage,
  rule: (amount: number | null): string | false => !/^\d{1,13}(\.|$)/.test(String(amount)) && invalidAmountErrorMessage,
};
