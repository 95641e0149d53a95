import type { Answer } from "@/framework/base-models/request";
import { baseService, fetchList, fetchRecord } from "@/framework/base-models/service-base";
import type { Merchant } from "@/records/merchants";

const merchants = "payments/merchants";
export const oneMerchant = "payments/merchants/{merchantCode}";

export const searchMerchants = (criteria: Pick<Merchant, "merchantCode" | "merchantDescription">): Promise<readonly Merchant[]> =>
  fetchList("merchantDTOs", { url: merchants, query: criteria });

export const fetchMerchant = (merchantCode: string): Promise<Merchant> =>
  fetchRecord("merchantDTO", { url: oneMerchant }, { merchantCode });

export function saveMerchant({ isNew, ...merchant }: Merchant): Promise<Answer> {
  const data = JSON.stringify({ ...merchant, dynamicUrl: merchant.dynamicUrl || undefined });
  return isNew
    ? baseService.add({ url: merchants, data })
    : baseService.update({ url: oneMerchant, data }, { merchantCode: merchant.merchantCode });
}

export const deleteMerchant = (merchantCode: string): Promise<Answer> => baseService.remove({ url: oneMerchant }, { merchantCode });
