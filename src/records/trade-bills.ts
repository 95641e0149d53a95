/*
 * Searches and reads trade bills, and collects the names that belong to a collection application.
 * A search yields `ListedBill` entries, whose `id` leads to the full terms. The existence check
 * and the full read share `readBill` and differ in its `optional` flag.
 */
import { unlessLate } from "@/base-models/calls/unless-late";
import { omitEmpty } from "@/base-models/request";
import { fetchList, fetchOnlyRecord, fetchRecord } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import { readTradeNames, type TradeNames } from "@/records/trade-applications";
import type { AmountCriteria, ContractTerms } from "@/records/trade-contracts";
import type { Collection, CollectionProduct, ContractStatus, TradeBill } from "@/records/trade-finance";

export const fetchBillProduct = (productId: string): Promise<CollectionProduct> =>
  fetchOnlyRecord({ url: "products/bills/{productId}" }, { productId });

export interface CollectionNames extends TradeNames {
  product?: string;
}

/**
 * A missing party value does no harm despite the `!`, since `readTradeNames` skips the applicant's
 * lookup for it. It also drops a `swiftId` that is null, which leaves `banks` empty.
 */
export async function readCollectionNames({ partyId, branchId, productId, swiftId }: Collection): Promise<CollectionNames> {
  // Both lookups start together, so neither waits for the other. Without a `productId`, the second
  // entry is plain `undefined`, which `Promise.all` passes through.
  const [names, product] = await Promise.all([
    readTradeNames(partyId.value!, branchId, [swiftId]),
    productId ? unlessLate(() => fetchBillProduct(productId)) : undefined,
  ]);
  return { ...names, product: product?.name };
}

/** A bill, as returned in lists. */
export interface ListedBill {
  id: string;
  billType: BillDirection;
  lcRefNo?: string;
  customerName: string;
  counterPartyName: string;
  amount: Amount;
  receivedDate: string;
  maturityDate: string;
  contractStatus: ContractStatus;
  /** `OPEN` if the bank is waiting for the customer's answer. */
  discrepancyStatus: "NONE" | "OPEN" | "RESOLVED";
}

export type BillDirection = TradeBill["billType"];

export interface BillCriteria extends AmountCriteria {
  id: string;
  lcRefNo: string;
  customerName: string;
  counterPartyName: string;
  contractStatus: ContractStatus | "";
}

/**
 * A bill has one discrepancy status, but a search can name several, e.g. `["OPEN", "RESOLVED"]`.
 */
export type Wanted = Partial<BillCriteria> & { billType?: BillDirection; discrepancyStatus?: readonly string[] };

export const searchBills = (wanted: Wanted): Promise<readonly ListedBill[]> =>
  fetchList("billDTOs", { url: "bills", query: omitEmpty(wanted) });

const readBill = (id: string, optional?: true): Promise<ContractTerms<TradeBill>> =>
  fetchRecord("bill", { url: "bills/{id}", optional, lists: ["discrepancies"] }, { id });

/** True if the bank returns a record for this bill. */
export const hasBill = async (id: string): Promise<boolean> => !!(await readBill(id, true));

/**
 * The result has no charges, messages or advices, because `ContractTerms` leaves them out.
 */
export const fetchTradeBill = async (id: string): Promise<ContractTerms<TradeBill>> => {
  const bill = await readBill(id);
  return { ...bill, discrepancies: bill.discrepancies ?? [] }; // the bank leaves out what is empty
};
