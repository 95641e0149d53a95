import { formatCurrency } from "@/base-models/formatters";
import type { Amount } from "@/base-models/values";
import { nls } from "./order.texts";

/** Returns a text with the minimum amount of an order and, if there is one, the maximum. `currency` is that of the maximum. */
export const amountLimits = (least: Amount, most?: number, currency = least.currency): string =>
  [
    `${nls.minimumAmount} ${formatCurrency(least.amount, least.currency)}`,
    most !== undefined && `${nls.maximumAmount} ${formatCurrency(most, currency)}`,
  ]
    .filter(Boolean)
    .join(" ");
