import { formatCurrency } from "@/base-models/formatters";
import { nls } from "./order.texts";

/** What an order may come to. */
export const amountLimits = (currency: string, least?: number, most?: number): string =>
  [
    least !== undefined && `${nls.minimumAmount} ${formatCurrency(least, currency)}`,
    most !== undefined && `${nls.maximumAmount} ${formatCurrency(most, currency)}`,
  ]
    .filter(Boolean)
    .join(" ");
