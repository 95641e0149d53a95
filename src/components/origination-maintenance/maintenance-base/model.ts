import { type Enumerated, enumeration } from "@/base-models/calls/enumeration";
import type { Answer } from "@/base-models/request";
import { batchCalls } from "@/base-models/service/batch-calls";
import { baseService, fetchList } from "@/base-models/service-base";
import { type CarDealer, fetchCarDealers, fetchProductTypes } from "@/records/products";
import { nls } from "./texts";

/**
 * The lists of types that applicants choose from. `url` is the address of the types that are offered, and `all` the enumeration of all
 * types. The key is the list's name in requests and responses.
 */
const lists = {
  financialIncometype: { url: "financialIncomeTypes", all: "financialIncomeType" },
  financialLiabilityType: { url: "financialLiabilityTypes", all: "financialLiabilityType" },
  financialAssetType: { url: "financialAssetTypes", all: "financialAsset" },
  financialExpenseType: { url: "financialExpenseTypes", all: "financialExpenseType" },
  accommodationType: { url: "accommodationTypes", all: "accomodationType" },
} as const;
export type ListName = keyof typeof lists;
export const listNames = Object.keys(lists) as ListName[];

export const fetchAllTypes = (name: ListName): Promise<readonly Enumerated[]> => enumeration(lists[name].all);

/** Returns the codes of the types that are offered, in their order. */
export async function fetchSelected(name: ListName): Promise<string[]> {
  const types: Enumerated[] = await fetchList(name, { url: lists[name].url });
  return types.map(({ code }) => code);
}

export interface Product {
  id: string;
  status: "ACTIVE" | (string & {});
}

export const fetchProducts = async (): Promise<Product[]> => (await fetchProductTypes()).map(({ id, status }) => ({ id, status }));

/** The lists that staff have changed, each of them complete. */
export type Changes = { listDealers?: readonly CarDealer[]; productTypes?: readonly Product[] } & {
  [Name in ListName]?: readonly string[];
};

const reads: { [Name in keyof Changes]-?: () => Promise<Changes[Name]> } = {
  listDealers: fetchCarDealers,
  productTypes: fetchProducts,
  ...(Object.fromEntries(listNames.map((name) => [name, () => fetchSelected(name)])) as Record<ListName, () => Promise<string[]>>),
};

/** Reads the lists that were changed, as currently stored at the bank. */
export async function fetchPresent(changes: Changes): Promise<Changes> {
  const names = (Object.keys(reads) as (keyof Changes)[]).filter((name) => changes[name]);
  return Object.fromEntries(await Promise.all(names.map(async (name) => [name, await reads[name]()])));
}

/** Returns the address at which a list is stored. */
export const placeOf = (name: keyof Changes) =>
  ({ url: name === "listDealers" ? "dealers" : name === "productTypes" ? name : lists[name].url }) as const;

const nameOf = (list: string): string =>
  ({ listDealers: nls.stages.dealerDetails, productTypes: nls.stages.product })[list] ?? nls.types[list as ListName];

/** Replaces the lists that were changed, each at its own address. */
export const saveChanges = (changes: Changes): Promise<Answer> =>
  batchCalls(
    () => Object.entries(changes).map(([name, list]) => baseService.update({ ...placeOf(name as keyof Changes), body: { [name]: list } })),
    { names: Object.keys(changes).map(nameOf) },
  );
