import { configuration } from "@/base-models/constants/constants";
import { bank, isRupee } from "@/resources/bank";

/** The currency in which the bank keeps its books. */
export const localCurrency = (): string => (configuration.bankConfig?.localCurrency as string | undefined) || bank.currency;

/**
 * Whether amounts are counted in lakhs and crores: those of every currency where the bank keeps its books in rupees, in its other markets only
 * rupees.
 */
export const inLakhs = (currency: string): boolean => [currency, localCurrency()].some(isRupee);

const decimalsByCurrency = new Map<string, number>();

/** How many decimals the amounts of a currency have: yen have none, dinars three. */
export function decimalsOf(currency: string): number {
  let decimals = decimalsByCurrency.get(currency);
  if (decimals === undefined) {
    const isCode = /^[A-Z]{3}$/.test(currency);
    decimals = isCode ? new Intl.NumberFormat("en", { style: "currency", currency }).resolvedOptions().maximumFractionDigits! : 2;
    decimalsByCurrency.set(currency, decimals);
  }
  return decimals;
}
