import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import type { BillDiscrepancy } from "@/records/trade-finance";

/** Sends the customer's answer to each discrepancy of a bill. */
export const initiateCustomerAcceptance = (billId: string, discrepancyDTO: readonly BillDiscrepancy[]): Promise<Answer> =>
  baseService.add({ url: "bills/discrepancies/{billId}/customeracceptance", data: JSON.stringify({ discrepancyDTO }) }, { billId });
