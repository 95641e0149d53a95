import type { Enumerated } from "@/base-models/calls/enumeration";
import { fetchList } from "@/base-models/service-base";

/** Those in which the bank deals. */
export const fetchCurrencies = (): Promise<Enumerated[]> =>
  fetchList("currencyList", { url: "currency", mockedUrl: "design-dashboard/data/supply-chain-finance/currencies" });
