import { configuration } from "@/base-models/constants/constants";
import { bank, isRupee } from "@/resources/bank";

/** The currency in which the bank keeps its books. */
export const localCurrency = (): string => (configuration.bankConfig?.localCurrency as string | undefined) || bank.currency;

/**
 * True if amounts of a currency are grouped in lakhs and crores: always for rupees, and for every currency if the bank keeps its books in
 * rupees.
 */
export const inLakhs = (currency: string): boolean => [currency, localCurrency()].some(isRupee);

const decimalsByCurrency = new Map<string, number>();

/** Returns how many decimals a currency has, e.g. none for yen and three for dinars. */
export function decimalsOf(currency: string): number {
  let decimals = decimalsByCurrency.get(currency);
  if (decimals === undefined) {
    const isCode = /^[A-Z]{3}$/.test(currency);
    decimals = isCode ? new Intl.NumberFormat("en", { style: "currency", currency }).resolvedOptions().maximumFractionDigits! : 2;
    decimalsByCurrency.set(currency, decimals);
  }
  return decimals;
}
