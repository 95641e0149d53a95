import { formatCurrency } from "@/base-models/formatters";
import type { Amount } from "@/base-models/values";
import { nls } from "./order.texts";

/** What an order may come to. The currency is that of the most. */
export const amountLimits = (least: Amount, most?: number, currency = least.currency): string =>
  [
    `${nls.minimumAmount} ${formatCurrency(least.amount, least.currency)}`,
    most !== undefined && `${nls.maximumAmount} ${formatCurrency(most, currency)}`,
  ]
    .filter(Boolean)
    .join(" ");
