import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import type { BillDiscrepancy } from "@/records/trade-finance";

export const acceptance = { url: "bills/discrepancies/{billId}/customeracceptance" } as const;

/** Sends the customer's answer to each discrepancy of a bill. */
export const initiateCustomerAcceptance = (billId: string, discrepancyDTO: readonly BillDiscrepancy[]): Promise<Answer> =>
  baseService.add({ ...acceptance, body: { discrepancyDTO } }, { billId });
