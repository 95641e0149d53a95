import { daysUntil } from "@/base-models/dates";
import { rounded, sumOf } from "@/base-models/money";
import { fetchList } from "@/base-models/service-base";
import { fetchRatesInto } from "@/records/currencies";
import type { Invoice, SupplyProgramGroup, SupplyRole } from "@/records/supply-chain";
import { fetchInvoiceFinances, fetchInvoices } from "./lists";
import { isInvoiceOutstanding } from "./reckoning";

/** Returns the outstanding invoices that the company has as supplier or buyer, with their value in the given currency. */
export const fetchOpenInvoices = async (role: SupplyRole, currency: string): Promise<Invoice[]> => {
  const invoices = await fetchInvoices({ role, localCurrency: currency }, "invoices-timeline-widget");
  return invoices.filter(isInvoiceOutstanding);
};

export const fetchOverdueInvoices = (role: SupplyRole): Promise<Invoice[]> =>
  fetchInvoices({ role, paymentStatus: "OVERDUE" }, "overdue-invoices-widget");

/** Returns the outstanding amounts by program, with one party or with all. */
export const fetchProgramGroups = (role: SupplyRole, spokeId?: string): Promise<SupplyProgramGroup[]> =>
  fetchList("programWiseGrouping", {
    url: "invoices",
    query: { role, detailed: true, spokeId },
    version: "ext/v1",
    mockedUrl: "design-dashboard/data/supply-chain-finance/top-programs-widget",
  });

/** The last day of each period, counted from today. Amounts that were due before today are overdue. */
const spans = [-1, 30, 60, 90, Infinity];

interface Due {
  date: string;
  amount: number;
}

/** Adds up the amounts in each period: overdue, due within 30, 60 and 90 days, and later. */
export const bySpan = (entries: readonly Due[], currency: string): number[] =>
  spans.map((last, at) =>
    sumOf(
      entries.filter(({ date }) => daysUntil(date) <= last && daysUntil(date) > (spans[at - 1] ?? -Infinity)).map(({ amount }) => amount),
      currency,
    ),
  );

/**
 * Returns the outstanding finances, converted to one currency. `unknown` lists the currencies without a known rate, whose amounts are left
 * out.
 */
export async function fetchMaturing(currency: string): Promise<{ due: Due[]; unknown: string[] }> {
  const finances = (await fetchInvoiceFinances()).filter(({ principalOSAmount }) => principalOSAmount > 0);
  const currencies = [...new Set(finances.map(({ financeAmtCcy }) => financeAmtCcy))];
  const rates = await fetchRatesInto(currency, currencies);
  return {
    due: finances.flatMap(({ financeAmtCcy, principalOSAmount, maturityDate }) => {
      const rate = rates.get(financeAmtCcy);
      return rate ? { date: maturityDate, amount: rounded(principalOSAmount * rate, currency) } : [];
    }),
    unknown: currencies.filter((code) => !rates.has(code)),
  };
}
