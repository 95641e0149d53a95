import { bank } from "@/resources/bank";
import { locale } from "@/resources/bundle";
import { nls } from "@/resources/nls/bank-limits";
import { format } from "./formatters";
import { localCurrency } from "./local-currency";

/**
 * Says in a text what the bank's own limits are. Where it keeps its books in a currency in which they aren't known, the first day's is told
 * without its amount, and what customers set online by the highest limit that they are offered.
 */
export function withLimits(text: string, offered = ""): string {
  const limits = bank.limits[localCurrency()];
  const { firstDay, online } = (locale().startsWith("en") ? limits?.inEnglish : limits) ?? { firstDay: nls.firstDay, online: offered };
  return format(text, { firstDayLimit: firstDay, onlineLimit: online });
}
