import { reading } from "@/base-models/calls/reading";
import type { OverviewRecord } from "@/components/accounts/account-overview/account-overview.screen";
import { viewModel } from "@/framework/screen";
import { fetchSummary, type SummaryItem } from "./model";

const recordOf = ({ accountType, count, totalActiveAvailableBalance, totalISLActiveAvailableBalance }: SummaryItem): OverviewRecord => ({
  type: accountType,
  count,
  amount: totalActiveAvailableBalance.amount + (totalISLActiveAvailableBalance?.amount ?? 0),
  currency: totalActiveAvailableBalance.currency,
});

export const accountsOverview = () =>
  viewModel({
    accountType: "demand-deposits" as const,
    accountDetails: reading(async () => (await fetchSummary()).map(recordOf)),
  });
