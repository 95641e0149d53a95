/*
 * Reads the deposit products and the mapping of a segment, and saves such mappings at an address
 * that contains the segment as its category. The version links reading and saving: it tells
 * saveMapping whether the mapping exists already.
 */
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import { fetchProductMapping, findDepositProducts, type MappedProducts, type SegmentProductMapping } from "@/records/deposits";

export interface Product {
  productId: string;
  name: string;
  expiryDate?: string;
  amountParameters: { currency: string; minAmount: Pick<Amount, "amount">; maxAmount: Pick<Amount, "amount"> }[];
}

export const productList = (productModule: string): Promise<readonly Product[]> => findDepositProducts({ productModule });

export const mappingsOf = { url: "userSegmentProductMap/{category}", version: "cz/v1" } as const;

export async function fetchMappedProducts(category: string, productType: string): Promise<MappedProducts | null> {
  const mapping = await fetchProductMapping(category, productType);
  // The spread comes last, so a stored version of 3 stays 3, and 0 is used if the answer has no
  // version.
  return mapping ? { version: 0, ...mapping } : null;
}

/** Saves a mapping, or creates it if it has no version yet. */
export function saveMapping(mapping: SegmentProductMapping): Promise<Answer> {
  const call = { ...mappingsOf, body: mapping };
  const values = { category: mapping.userSegmentId };
  // The loose comparison matches null and undefined but not 0, so a mapping read with version 0 is
  // updated, not added again.
  return mapping.version == null ? baseService.add(call, values) : baseService.update(call, values);
}
