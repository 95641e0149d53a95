import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import type { SegmentProductMapping } from "@/records/deposits";
import type { Amount } from "@/records/values";

export interface Product {
  productId: string;
  name: string;
  expiryDate?: string;
  amountParameters: { currency: string; minAmount: Amount; maxAmount: Amount }[];
}

export async function productList(productModule: string): Promise<readonly Product[]> {
  const { tdProductDTOList = [] }: { tdProductDTOList?: Product[] } = await baseService.fetch({
    url: "products/deposit",
    query: { productModule },
  });
  return tdProductDTOList;
}

const resource = { url: "userSegmentProductMap/{category}", version: "cz/v1" } as const;

export async function fetchMappedProducts(category: string, productType: string): Promise<SegmentProductMapping | null> {
  const { userSegmentProductMapDTO }: { userSegmentProductMapDTO?: SegmentProductMapping } = await baseService.fetch(
    { ...resource, url: resource.url, query: { productType }, mayLack: true },
    { category },
  );
  return userSegmentProductMapDTO ?? null;
}

/** Keeps a mapping; one that the bank has already has a version. */
export function saveMapping(mapping: SegmentProductMapping): Promise<Answer> {
  const call = { ...resource, data: JSON.stringify(mapping) };
  const values = { category: mapping.userSegmentId };
  return mapping.version ? baseService.update(call, values) : baseService.add(call, values);
}
