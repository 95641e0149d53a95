import { fetchList } from "@/framework/base-models/service-base";
import type { Enumerated } from "@/framework/elements/api/calls/enumeration";

/** Those in which the bank deals. */
export const fetchCurrencies = (): Promise<Enumerated[]> =>
  fetchList("currencyList", { url: "currency", mockedUrl: "design-dashboard/data/supply-chain-finance/currencies" });
