/*
 * Searches, saves and deletes the level of approval for a customer's tax payments. Searches and
 * deletions name the customer in the query as `partyId`, while an update has the ID in its path.
 */
import type { Answer } from "@/base-models/request";
import { baseService, fetchOnlyList } from "@/base-models/service-base";
import type { TaxLevel } from "@/records/approval-rules";

const version = "cz/v1";
const url = "gbmtaxpaymentconfig";

export const searchUser = (partyId: string): Promise<readonly TaxLevel[]> =>
  fetchOnlyList({
    url: `${url}/list`,
    query: { partyId },
    version,
  });

export const levelOfCustomer = { url: `${url}/{custId}`, version } as const;

/**
 * Saving and deleting both send the record under this name.
 */
export interface SentLevel {
  gbmtaxPaymentConfigDTO: TaxLevel;
}

export function saveLevel(level: SentLevel, isNew: boolean): Promise<Answer> {
  // A new level goes to the general address. A changed one goes to the customer's own, with the ID
  // taken from the record itself.
  return isNew
    ? baseService.add({ url, version, body: level })
    : baseService.update({ ...levelOfCustomer, body: level }, { custId: level.gbmtaxPaymentConfigDTO.customerId });
}

/** The request contains the full record, so that approvers can see what will be deleted. */
export const deleteTXn = (gbmtaxPaymentConfigDTO: SentLevel["gbmtaxPaymentConfigDTO"]): Promise<Answer> =>
  baseService.remove({
    url,
    query: { partyId: gbmtaxPaymentConfigDTO.customerId },
    version,
    body: { gbmtaxPaymentConfigDTO },
  });
