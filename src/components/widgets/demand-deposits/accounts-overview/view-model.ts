/*
 * Turns each item of the bank's summary into a record for the overview, with the conventional and
 * Islamic balances added up.
 */
import { reading } from "@/base-models/calls/reading";
import { localCurrency, sumOf, unknownAmount } from "@/base-models/money";
import type { OverviewRecord } from "@/components/accounts/account-overview/account-overview.screen";
import { viewModel } from "@/framework/screen";
import { fetchSummary, type SummaryItem } from "./model";

function recordOf({ accountType, count, ...totals }: SummaryItem): OverviewRecord {
  const { totalActiveAvailableBalance: conventional, totalISLActiveAvailableBalance: islamic } = totals;
  // The conventional total decides the currency if there is one.
  const { currency } = conventional ?? islamic ?? unknownAmount(localCurrency());
  const amount = sumOf([conventional?.amount, islamic?.amount], currency);
  // Without either total the amount is unknown, not zero, as when `fetchSummary` had to count the
  // accounts.
  return { type: accountType, count, ...(conventional || islamic ? { amount, currency } : unknownAmount(currency)) };
}

export const accountsOverview = () =>
  viewModel({
    accountType: "demand-deposits" as const,
    accountDetails: reading(async () => (await fetchSummary()).map(recordOf)),
  });
