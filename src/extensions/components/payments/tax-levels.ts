import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";

/** Whether one approver is enough for a company's payments of taxes (S), or several are asked for (M). */
export interface TaxLevel {
  customerId: string;
  txnId: string;
  tax_flag: "S" | "M" | "";
  isNew?: boolean;
}

const version = "cz/v1";
const url = "gbmtaxpaymentconfig";

export async function searchUser(partyId: string): Promise<readonly TaxLevel[]> {
  const { gbmtaxPaymentConfigDTOs = [] }: { gbmtaxPaymentConfigDTOs?: TaxLevel[] } = await baseService.fetch(
    { url: `${url}/list?partyId={partyId}`, version },
    { partyId },
  );
  return gbmtaxPaymentConfigDTOs;
}

export function saveLevel({ customerId, txnId, tax_flag, isNew }: TaxLevel): Promise<Answer> {
  const data = JSON.stringify({ gbmtaxPaymentConfigDTO: { customerId, txnId, tax_flag } });
  return isNew
    ? baseService.add({ url, version, data })
    : baseService.update({ url: `${url}/{custId}`, version, data }, { custId: customerId });
}

export const deleteTXn = (partyId: string): Promise<Answer> =>
  baseService.remove({ url: `${url}?partyId={partyId}`, version }, { partyId });
