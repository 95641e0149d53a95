import { errors } from "./register-biller.texts";

const { amountError, invalidAmountErrorMessage } = errors.validationErrors;

/** What is wrong with an amount that billers are paid, as its field says it: too many digits are told like fractions of a paisa. */
export const billAmount = {
  tooLow: amountError,
  tooManyDecimals: invalidAmountErrorMessage,
  rule: (amount: number | null): string | false => !/^\d{1,13}(\.|$)/.test(String(amount)) && invalidAmountErrorMessage,
};
