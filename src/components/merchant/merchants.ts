import type { Answer } from "@/framework/base-models/request";
import { baseService, fetchList, fetchRecord } from "@/framework/base-models/service-base";
import { URL } from "@/framework/constants/constants-merchant";
import type { Merchant } from "@/records/merchants";

export const searchMerchants = (criteria: Pick<Merchant, "merchantCode" | "merchantDescription">): Promise<readonly Merchant[]> =>
  fetchList("merchantDTOs", { url: URL.LIST_MERCHANT, query: criteria });

export const fetchMerchant = (merchantCode: string): Promise<Merchant> =>
  fetchRecord("merchantDTO", { url: URL.GET_MERCHANT }, { merchantCode });

export function saveMerchant({ isNew, ...merchant }: Merchant): Promise<Answer> {
  const data = JSON.stringify({ ...merchant, dynamicUrl: merchant.dynamicUrl || undefined });
  return isNew
    ? baseService.add({ url: URL.CREATE_MERCHANT, data })
    : baseService.update({ url: URL.UPDATE_MERCHANT, data }, { merchantCode: merchant.merchantCode });
}

export const deleteMerchant = (merchantCode: string): Promise<Answer> => baseService.remove({ url: URL.DELETE_MERCHANT }, { merchantCode });
