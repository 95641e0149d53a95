/*
 * Provides the requests and small helpers that the screens for currency pairs share. Adding,
 * updating and deleting all go to the same address and differ in the method and in whether the
 * pairs are in the body or the query. `fetchDealtPairs` flattens the currencies into pairs: a
 * `ccy1` of USD with a `ccy2` of EUR and GBP gives two pairs, and an entry without `ccy2` gives
 * none.
 */
import { bankProperty } from "@/base-models/bank-property";
import { format } from "@/base-models/formatters";
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { fetchCurrencyPairs } from "@/records/currencies";
import type { ForexPair, ForexSettings } from "@/records/forex-deals";
import { nls } from "./view-forex-deal-settings.texts";

/**
 * A function rather than a constant, so that each caller gets its own list.
 */
export const newForexSettings = (): ForexSettings => ({ forexDealMaintenanceList: [] });

/**
 * The minutes and seconds count only if the window is active: 5 and 30 are then put into the text,
 * while an inactive window gives `noWindow` whatever they are.
 */
export const windowText = ({ active, minutes, seconds }: ForexPair["refreshWindow"]): string =>
  active ? format(nls.timeVar, { mins: minutes, secs: seconds }) : nls.noWindow;

/** Reads the currency pairs in which the bank deals. */
export const fetchDealtPairs = async (): Promise<{ currency1: string; currency2: string }[]> =>
  (await fetchCurrencyPairs()).flatMap(({ ccy1, ccy2 = [] }) => ccy2.map((currency2) => ({ currency1: ccy1, currency2 })));

/** Returns true if offered rates are only valid for a limited time. */
export const fetchForexDealTimerFlag = async (): Promise<boolean> => (await bankProperty("dayoneconfig", "FOREX_DEAL_TIMER")) === "Y";

export const confirmSettings = (settings: ForexSettings): Promise<Answer> =>
  baseService.add({ url: "forexDeals/configurations", body: settings });

/**
 * Takes the same body as `confirmSettings`; the caller has to know whether the pairs exist
 * already.
 */
export const updateCurrencyPairs = (settings: ForexSettings): Promise<Answer> =>
  baseService.update({ url: "forexDeals/configurations", body: settings });

/**
 * Addresses a single pair by its two currencies. The edit form also passes this to
 * `PendingApproval`, so a change here affects that lookup as well as the deletion.
 */
export const onePair = ({ currency1, currency2 }: Pick<ForexPair, "currency1" | "currency2">) =>
  ({ url: "forexDeals/configurations", query: { currency1, currency2 } }) as const;

export const deleteCurrencyPair = (currency1: string, currency2: string): Promise<Answer> =>
  baseService.remove(onePair({ currency1, currency2 }));
