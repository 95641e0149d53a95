import type { Answer, Numbered } from "@/base-models/request";
import { batchCalls } from "@/base-models/service/batch-calls";
import { baseService, fetchList, fetchOnlyRecord } from "@/base-models/service-base";
import { type FundHolding, fetchFundHoldings, type ListedScheme } from "@/records/mutual-funds";
import type { OrderEntry } from "./cart";

/** Reads the schemes of a fund house and category that can be bought. */
export const fetchSchemes = (fundHouseCode: string, schemeCategory: string): Promise<readonly ListedScheme[]> =>
  fetchList("schemedtos", { url: "schemes", query: { fundHouseCode, schemeCategory } });

/** Reads the schemes that the bank recommends, or those that most customers buy. */
export const fetchFundTable = (listType: "RECOMMENDED" | "TOP_PURCHASED"): Promise<readonly ListedScheme[]> =>
  fetchList("schemedtos", { url: "schemes", query: { listType } });

export async function fetchFolios(accountId: string, fundHouseCode: string): Promise<readonly string[]> {
  const folios: { folioNumber: string }[] = await fetchList(
    "foliodtos",
    { url: "accounts/investmentAccounts/{accountId}/folios", query: { fundHouseCode } },
    { accountId },
  );
  return folios.map(({ folioNumber }) => folioNumber);
}

export const fetchHolding = (investmentAccountNumber: string, accountHoldingId: string): Promise<FundHolding> =>
  fetchOnlyRecord(
    { url: "accounts/investmentAccounts/{investmentAccountNumber}/holdings/{accountHoldingId}" },
    { investmentAccountNumber, accountHoldingId },
  );

/** Finds a holding by its scheme and folio number, if its ID isn't known. */
export async function findHolding(investmentAccountNumber: string, schemeCode: string, folioNumber: string): Promise<FundHolding> {
  const holdings = await fetchFundHoldings(investmentAccountNumber);
  const found = holdings.find((holding) => holding.scheme.schemeCode === schemeCode && holding.folioNumber === folioNumber);
  return fetchHolding(investmentAccountNumber, found!.accountHoldingId);
}

export type OrderKind = "purchase" | "redeem" | "switch";

/** The outcome of one order. */
export interface OrderOutcome {
  entry: OrderEntry;
  status: number;
  referenceNumber?: string;
  failureReason?: string;
}

/** The end of the address for each kind of order. */
const addresses = { purchase: "holdings", redeem: "redemptions", switch: "switches" } as const;

const placeOrder = (kind: OrderKind, { investmentAccount, body, names, folio }: OrderEntry): Promise<Numbered> =>
  baseService.add(
    {
      url: `accounts/investmentAccounts/{investmentAccountId}/${addresses[kind]}`,
      dedupeKey: [...names, folio],
      body,
    },
    { investmentAccountId: investmentAccount },
  );

/** Places all orders in one request. Returns an outcome for each, in the same order. */
export async function placeOrders(kind: OrderKind, entries: readonly OrderEntry[]): Promise<OrderOutcome[]> {
  const { parts } = await batchCalls(() => entries.map((entry) => placeOrder(kind, entry)), { showsResults: true });
  return parts.map(({ status, answer, reason }, at) => ({
    entry: entries[at]!,
    status,
    referenceNumber: answer?.status?.referenceNumber,
    failureReason: reason,
  }));
}

/** The identifiers of an order that was placed before: one for the bank, and one for the customer. */
export interface PlacedOrder {
  instructionId: string;
  referenceNumber: string;
}

/** Changes an order that was placed before. It keeps its reference number. */
export async function updateOrder(entry: OrderEntry, { instructionId, referenceNumber }: PlacedOrder): Promise<OrderOutcome> {
  const answer: Answer = await baseService.update(
    {
      url: "accounts/investmentAccounts/{investmentAccountId}/instructions/{instructionId}",
      body: entry.body,
      repeatable: false,
    },
    { investmentAccountId: entry.investmentAccount, instructionId },
  );
  return { entry, status: answer.getResponseStatus(), referenceNumber };
}
