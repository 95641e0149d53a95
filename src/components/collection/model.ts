import { type Answer, filledIn } from "@/framework/base-models/request";
import { baseService, fetchList, fetchRecord } from "@/framework/base-models/service-base";
import { unlessFailed } from "@/framework/elements/api/calls/unless-failed";
import type { ContractTerms } from "@/records/trade-contracts";
import type { Collection, CollectionProduct, ContractStatus, TradeBill } from "@/records/trade-finance";
import type { Amount, Identifier } from "@/records/values";
import type { AmountCriteria } from "../trade-finance/contract-search";
import { type Names, readNames } from "../trade-finance/model";
import { shelf } from "../trade-finance/shelf";

export const fetchProducts = (): Promise<readonly Pick<CollectionProduct, "id" | "name">[]> =>
  fetchList("billProductDTOs", { url: "products/bills" });

export const fetchProduct = (productId: string): Promise<CollectionProduct> =>
  fetchRecord("billProductDTO", { url: "products/bills/{productId}" }, { productId });

interface LinkedLetter {
  id: string;
  partyId: Identifier;
  lcType?: "Import" | "Export";
}

/** The letter of credit under which a bill is drawn, with its party. Whoever asks says himself that there is none. */
export const fetchLinkedLetter = (lcNumber: string): Promise<LinkedLetter> =>
  fetchRecord("letterOfCredit", { url: "letterofcredits/{lcNumber}", showMessage: false }, { lcNumber });

/** The templates and drafts of collections. */
export const collections = shelf<Collection>("bills", { many: "billDTOs", one: "bill", key: "id" });

/** Asks the bank to collect a bill. */
export const initiateCollection = (record: Collection): Promise<Answer<{ bill?: { id: string } }>> =>
  baseService.add({ url: "bills", data: JSON.stringify({ ...record, state: "INITIATED", visibility: "PRIVATE" }) });

export interface CollectionNames extends Names {
  product?: string;
}

export async function readCollectionNames({ partyId, branchId, productId, swiftId }: Collection): Promise<CollectionNames> {
  const [names, product] = await Promise.all([
    readNames(partyId.value!, branchId, [swiftId]),
    productId ? unlessFailed(() => fetchProduct(productId)) : undefined,
  ]);
  return { ...names, product: product?.name };
}

/** A bill as lists tell of it. */
export interface ListedBill {
  id: string;
  billType: Direction;
  lcRefNo?: string;
  customerName: string;
  counterPartyName: string;
  amount: Amount;
  receivedDate: string;
  maturityDate: string;
  contractStatus: ContractStatus;
  /** Whether the bank waits for the customer's answer. */
  discrepancyStatus: "NONE" | "OPEN" | "RESOLVED";
}

export type Direction = TradeBill["billType"];

export interface BillCriteria extends AmountCriteria {
  id: string;
  lcRefNo: string;
  customerName: string;
  counterPartyName: string;
  contractStatus: string;
}

type Wanted = Partial<BillCriteria> & { billType?: Direction; discrepancyStatus?: readonly string[] };

export const searchBills = (wanted: Wanted): Promise<readonly ListedBill[]> =>
  fetchList("billDTOs", { url: "bills", query: filledIn(wanted) });

export const downloadBills = (wanted: Wanted): Promise<void> =>
  baseService.downloadFile({ url: "bills", query: { ...filledIn(wanted), media: "application/pdf" } });

export const fetchBill = async (id: string): Promise<ContractTerms<TradeBill>> => {
  const bill = await fetchRecord<ContractTerms<TradeBill>, "bills/{id}">("bill", { url: "bills/{id}" }, { id });
  return { ...bill, discrepancies: bill.discrepancies ?? [] }; // the bank leaves out what is empty
};
