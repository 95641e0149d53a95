import { errors } from "./register-biller.texts";

const { amountError, invalidAmountErrorMessage } = errors.validationErrors;

/** What is wrong with an amount that billers are paid: nothing, too many digits, or fractions of a paisa. */
export function amountRule(amount: number): string | false {
  if (!(amount > 0)) return amountError;
  return !/^\d{1,13}(\.\d{1,2})?$/.test(String(amount)) && invalidAmountErrorMessage;
}
