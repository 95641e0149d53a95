import { unlessFailed } from "@/base-models/calls/unless-failed";
import { baseService } from "@/base-models/service-base";
import { fetchInvestmentDetails } from "../fund-information/model";

interface PurchaseType {
  code: string;
  description: string;
}

export async function fetchPurchaseTypes(): Promise<readonly PurchaseType[]> {
  const { purchaseTypes } = (await baseService.fetchJSON({ url: "mutualFunds/purchaseType" })) as { purchaseTypes: PurchaseType[] };
  return purchaseTypes;
}

/**
 * Reads the days of the month on which a scheme's instalments can start. Empty if the scheme names no such days, or if they can't be read.
 */
export async function fetchFirstDays(schemeCode: string): Promise<readonly number[]> {
  const { dateAllowed = "" } = (await unlessFailed(() => fetchInvestmentDetails(schemeCode)))?.systematicInvestment ?? {};
  return /^[\d\s,]+$/.test(dateAllowed) ? (dateAllowed.match(/\d+/g) ?? []).map(Number) : [];
}
