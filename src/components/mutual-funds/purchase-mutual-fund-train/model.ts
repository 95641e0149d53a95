import { baseService } from "@/framework/base-models/service-base";

interface PurchaseType {
  code: string;
  description: string;
}

export async function fetchPurchaseTypes(): Promise<readonly PurchaseType[]> {
  const { purchaseTypes } = (await baseService.fetchJSON({ url: "mutualFunds/purchaseType" })) as { purchaseTypes: PurchaseType[] };
  return purchaseTypes;
}
