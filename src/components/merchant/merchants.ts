/*
 * Reads, saves and deletes merchants through the service base. Reading, updating and deleting use
 * the address template with the merchant code filled in, while a new merchant is added to the
 * collection's address.
 */
import type { Answer } from "@/base-models/request";
import { baseService, fetchOnlyRecord } from "@/base-models/service-base";
import type { Merchant } from "@/records/merchants";

const merchants = "payments/merchants";
export const oneMerchant = "payments/merchants/{merchantCode}";

export const fetchMerchant = (merchantCode: string): Promise<Merchant> => fetchOnlyRecord({ url: oneMerchant }, { merchantCode });

/**
 * Takes isNew out of the body, as it only decides between adding and updating.
 */
export function saveMerchant({ isNew, ...merchant }: Merchant): Promise<Answer> {
  const { accountId, staticUrl, dynamicUrl } = merchant;
  // A field left blank holds an empty text, which becomes undefined here. A merchant without an
  // account can thus be saved without gaining a blank one.
  const body = {
    ...merchant,
    accountId: accountId || undefined,
    staticUrl: staticUrl || undefined,
    dynamicUrl: dynamicUrl || undefined,
  };
  return isNew
    ? baseService.add({ url: merchants, dedupeKey: [merchant.merchantCode], body })
    : baseService.update({ url: oneMerchant, body }, { merchantCode: merchant.merchantCode });
}

export const deleteMerchant = (merchantCode: string): Promise<Answer> => baseService.remove({ url: oneMerchant }, { merchantCode });
