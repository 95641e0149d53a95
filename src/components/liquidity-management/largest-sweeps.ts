import { reading } from "@/base-models/calls/reading";
import { localCurrency } from "@/base-models/money";
import { viewModel } from "@/framework/screen";
import { fetchPeriodDate } from "@/records/business-day";
import { fetchCurrencyList } from "./positions";
import { fetchLargestSweeps, monthsUpTo } from "./sweeps";

/**
 * Creates a view model with the largest sweeps of the last five months into a currency, initially the local one. If `crossing` is true, it
 * contains those from other currencies.
 */
export const largestSweeps = (crossing: boolean) => () =>
  viewModel({
    currency: localCurrency(),
    currencies: reading(fetchCurrencyList),
    sweeps: reading(async (currency: string) => fetchLargestSweeps(currency, crossing, monthsUpTo(await fetchPeriodDate(), 5))),
    opened() {
      this.show();
    },
    show() {
      if (this.currency) this.sweeps.read(this.currency);
    },
  });
