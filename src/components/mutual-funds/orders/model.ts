import type { Answer, Numbered } from "@/framework/base-models/request";
import { baseService, fetchList, fetchRecord, together } from "@/framework/base-models/service-base";
import type { FundCategory, FundHolding, InvestmentScheme } from "@/records/mutual-funds";
import type { OrderEntry } from "./cart";

export const fetchCategories = (): Promise<readonly FundCategory[]> => fetchList("schemeCategories", { url: "schemeCategories" });

interface Schemes {
  schemedtos?: InvestmentScheme[];
}

/** Those of a fund house and category that take new money. */
export async function fetchSchemes(fundHouseCode: string, schemeCategory: string): Promise<readonly InvestmentScheme[]> {
  const { schemedtos }: Schemes = await baseService.fetch({ url: "schemes", query: { fundHouseCode, schemeCategory } });
  return (schemedtos ?? []).filter(({ subscriptionOpen }) => subscriptionOpen !== false);
}

/** What the bank's research suggests, or what most customers buy. */
export const fetchFundTable = (listType: "RECOMMENDED" | "TOP_PURCHASED"): Promise<readonly InvestmentScheme[]> =>
  fetchList("schemedtos", { url: "schemes", query: { listType } });

export async function fetchFolios(accountId: string, fundHouseCode: string): Promise<readonly string[]> {
  const { foliodtos }: { foliodtos?: { folioNumber: string }[] } = await baseService.fetch(
    { url: "accounts/investmentAccounts/{accountId}/folios", query: { fundHouseCode } },
    { accountId },
  );
  return (foliodtos ?? []).map(({ folioNumber }) => folioNumber);
}

export const fetchHolding = (investmentAccountNumber: string, accountHoldingId: string): Promise<FundHolding> =>
  fetchRecord(
    "accountHoldingDTO",
    { url: "accounts/investmentAccounts/{investmentAccountNumber}/holdings/{accountHoldingId}" },
    { investmentAccountNumber, accountHoldingId },
  );

export type OrderKind = "purchase" | "redeem" | "switch";

/** What has become of one order. */
export interface OrderOutcome {
  entry: OrderEntry;
  status: number;
  referenceNumber?: string;
  failureReason?: string;
}

/** Where orders of each kind are placed below their investment account. */
const addresses = { purchase: "holdings", redeem: "redemptions", switch: "switches" };

const placeOrder = (kind: OrderKind, { investmentAccount, body }: OrderEntry): Promise<Numbered> =>
  baseService.add(
    {
      url: `accounts/investmentAccounts/{investmentAccountId}/${addresses[kind]}` as "accounts/investmentAccounts/{investmentAccountId}",
      data: JSON.stringify(body),
    },
    { investmentAccountId: investmentAccount },
  );

/** Places all orders in one call. Each has an outcome of its own, in their order. */
export async function placeOrders(kind: OrderKind, entries: readonly OrderEntry[]): Promise<OrderOutcome[]> {
  const { parts } = await together(() => entries.map((entry) => placeOrder(kind, entry)), { tellsParts: true });
  return parts.map(({ status, answer, reason }, at) => ({
    entry: entries[at]!,
    status,
    referenceNumber: answer?.status?.referenceNumber,
    failureReason: reason,
  }));
}

/** Saves an order that was placed before. */
export async function updateOrder(entry: OrderEntry, instructionId: string): Promise<OrderOutcome> {
  const answer: Answer<Numbered> = await baseService.update(
    {
      url: "accounts/investmentAccounts/{investmentAccountId}/instructions/{instructionId}",
      data: JSON.stringify(entry.body),
      repeatable: false,
    },
    { investmentAccountId: entry.investmentAccount, instructionId },
  );
  return { entry, status: answer.getResponseStatus(), referenceNumber: answer.status?.referenceNumber };
}
