import { reading } from "@/base-models/calls/reading";
import { localCurrency } from "@/base-models/money";
import { viewModel } from "@/framework/screen";
import { fetchCurrentDate } from "@/records/business-day";
import { fetchCurrencyList } from "./positions";
import { fetchLargestSweeps, monthsUpTo } from "./sweeps";

/** The largest sweeps of five months into a currency, which is the bank's own until the user chooses another. */
export const largestSweeps = (crossing: boolean) => () =>
  viewModel({
    currency: localCurrency(),
    currencies: reading(fetchCurrencyList),
    sweeps: reading(async (currency: string) => fetchLargestSweeps(currency, crossing, monthsUpTo(await fetchCurrentDate(), 5))),
    opened() {
      this.show();
    },
    show() {
      if (this.currency) this.sweeps.read(this.currency);
    },
  });
