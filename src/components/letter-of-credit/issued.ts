/*
 * Fetches what belongs to issued letters of credit: the list as a PDF, and the amendments, bills
 * and guarantees of one letter. The functions keep no state, and the fetching ones put the given
 * id in place of `{id}` in their address.
 */
import { omitEmpty } from "@/base-models/request";
import { baseService, fetchList } from "@/base-models/service-base";
import type { LetterCriteria, LetterDirection } from "@/records/letters-of-credit";
import type { ContractTerms } from "@/records/trade-contracts";
import type { IssuedGuarantee, LetterOfCreditAmendment, TradeBill } from "@/records/trade-finance";

/**
 * `media` is added after `omitEmpty` has dealt with the direction and the criteria, so it is part
 * of the query whatever the user searched for.
 */
export const downloadLetters = (lcType: LetterDirection, criteria: LetterCriteria): Promise<void> =>
  baseService.downloadFile({ url: "letterofcredits", query: { ...omitEmpty({ lcType, ...criteria }), media: "application/pdf" } });

/**
 * Narrowed to these members, so code that reads another one from a listed amendment won't compile
 * until it is added here.
 */
export type ListedAmendment = Pick<
  LetterOfCreditAmendment,
  "id" | "amendmentDate" | "newAmount" | "newExpiryDate" | "narrative" | "customerAcceptanceStatus"
>;

export const fetchAmendments = (id: string): Promise<readonly ListedAmendment[]> =>
  fetchList("letterOfCreditAmendments", { url: "letterofcredits/{id}/amendments" }, { id });

export const fetchBillsUnder = (id: string): Promise<readonly ContractTerms<TradeBill>[]> =>
  fetchList("billDTOs", { url: "letterofcredits/{id}/bills", lists: ["discrepancies"] }, { id });

export const fetchGuaranteesUnder = (id: string): Promise<readonly ContractTerms<IssuedGuarantee>[]> =>
  fetchList("bankGuaranteeDTOs", { url: "letterofcredits/{id}/guarantees", lists: ["bankGuaranteeContract"] }, { id });
