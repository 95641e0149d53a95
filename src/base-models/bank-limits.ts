import { bank } from "@/resources/bank";
import { locale } from "@/resources/bundle";
import { nls } from "@/resources/nls/bank-limits";
import { format } from "./formatters";
import { localCurrency } from "./local-currency";

/**
 * Inserts the bank's own limits into a text. If they aren't known for the bank's currency, the first day's limit is described without an
 * amount, and `offered`, the highest limit that customers can choose, is named as the one that they can set online.
 */
export function withLimits(text: string, offered = ""): string {
  const limits = bank.limits[localCurrency()];
  const { firstDay, online } = (locale().startsWith("en") ? limits?.inEnglish : limits) ?? { firstDay: nls.firstDay, online: offered };
  return format(text, { firstDayLimit: firstDay, onlineLimit: online });
}
