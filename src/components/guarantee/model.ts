/*
 * Holds the calls to the bank for guarantees: products and types for the form, saving and
 * submitting an application, and searching and viewing issued guarantees. A record stores codes,
 * so readGuaranteeNames looks up the matching names for display. Search and download take the same
 * criteria, with empty ones left out, so the file covers what the search asks for.
 */
import { unlessLate } from "@/base-models/calls/unless-late";
import { emptyToNull } from "@/base-models/left-out";
import { type Answer, omitEmpty } from "@/base-models/request";
import { baseService, fetchList, fetchOnlyRecord, fetchRecord } from "@/base-models/service-base";
import type { Amount } from "@/base-models/values";
import { draftStore, readTradeNames, type TradeNames } from "@/records/trade-applications";
import type { AmountCriteria, ContractTerms } from "@/records/trade-contracts";
import type { ContractStatus, Guarantee, GuaranteeAmendment, GuaranteeProduct, IssuedGuarantee } from "@/records/trade-finance";

export const fetchProducts = (): Promise<readonly Pick<GuaranteeProduct, "id" | "name">[]> =>
  fetchList("bgProductDTOList", { url: "products/bankguarantees" });

export const fetchProduct = (productId: string): Promise<GuaranteeProduct> =>
  fetchOnlyRecord({ url: "products/bankguarantees/{productId}" }, { productId });

interface GuaranteeType {
  code: string;
  description: string;
}

export const fetchGuaranteeTypes = (): Promise<readonly GuaranteeType[]> =>
  fetchList("bankGuaranteeTypeDTO", { url: "bankguarantees/types" });

/** The templates and drafts of guarantees. */
export const guarantees = draftStore("bankguarantees", { many: "bankGuaranteeDTOs", one: "bankGuarantee", key: "bgId" });

/** The response to an application, with the numbers that the bank has assigned. */
type Taken = Answer<{ bankGuarantee?: { bgId: string; applicationNumber?: string } }>;

/**
 * Empty values are sent as null. The state and visibility come after the record's own values and
 * replace them, so an application that began as a public template is still submitted as INITIATED
 * and PRIVATE.
 */
export const initiateGuarantee = (record: Guarantee): Promise<Taken> =>
  baseService.add({ url: "bankguarantees", dedupeKey: [], body: { ...emptyToNull(record), state: "INITIATED", visibility: "PRIVATE" } });

/** Names for the codes in a guarantee. */
export interface GuaranteeNames extends TradeNames {
  /**
   * Both names are optional, because their code may be missing from the guarantee or its lookup
   * may bring no result.
   */
  product?: string;
  type?: string;
}

/**
 * Expects a guarantee with a party, since partyId.value is used without a check. The names of the
 * party, branch and advising bank come from the shared lookup.
 */
export async function readGuaranteeNames(guarantee: Guarantee): Promise<GuaranteeNames> {
  const { partyId, branchId, productId, guaranteeType, advisingBankCode } = guarantee;
  // The lookups run at the same time, so the wait is that of the slowest one and not the sum. A
  // product or type that isn't set yet, as in an unfinished draft, causes no call.
  const [names, product, types] = await Promise.all([
    readTradeNames(partyId.value!, branchId, [advisingBankCode]),
    productId ? unlessLate(() => fetchProduct(productId)) : undefined,
    guaranteeType ? unlessLate(() => fetchGuaranteeTypes()) : undefined,
  ]);
  // The types arrive as a full list, from which the one with the guarantee's code is taken. If
  // nothing matches, the name stays undefined and the caller has to do without it.
  return { ...names, product: product?.name, type: types?.find(({ code }) => code === guaranteeType)?.description };
}

/** A guarantee, as returned in lists. */
export interface ListedGuarantee {
  bgId: string;
  applicantName: string;
  beneName: string;
  contractAmount: Amount;
  issueDate: string;
  expiryDate: string | null;
  contractStatus: ContractStatus;
  expiryStatus: "expired" | "notexpired";
}

/**
 * An empty string in a status means that the search isn't limited by it; such criteria are dropped
 * before the call.
 */
export interface GuaranteeCriteria extends AmountCriteria {
  bgId: string;
  applicantName: string;
  beneName: string;
  contractStatus: ContractStatus | "";
  expiryStatus: ListedGuarantee["expiryStatus"] | "";
}

export const searchGuarantees = (criteria: GuaranteeCriteria): Promise<readonly ListedGuarantee[]> =>
  fetchList("bankGuaranteeDTOs", { url: "bankguarantees", query: omitEmpty(criteria) });

/**
 * Asks the same address as the search, and the media type makes the response a PDF instead of a
 * list.
 */
export const downloadGuarantees = (criteria: GuaranteeCriteria): Promise<void> =>
  baseService.downloadFile({ url: "bankguarantees", query: { ...omitEmpty(criteria), media: "application/pdf" } });

type ViewedGuarantee = ContractTerms<IssuedGuarantee>;

export const fetchGuarantee = (id: string): Promise<ViewedGuarantee> =>
  fetchRecord("bankGuarantee", { url: "bankguarantees/{id}", lists: ["bankGuaranteeContract"] }, { id });

export const fetchAmendments = (id: string): Promise<readonly GuaranteeAmendment[]> =>
  fetchList("bankGuaranteeAmendmentDTOs", { url: "bankguarantees/{id}/amendments" }, { id });
