import type { Answer } from "@/framework/base-models/request";
import { baseService, fetchList, fetchRecord } from "@/framework/base-models/service-base";
import { unlessFailed } from "@/framework/elements/api/calls/unless-failed";
import type { LetterOfCredit, LetterOfCreditProduct } from "@/records/trade-finance";
import { fetchIncoterms, type Names, readNames } from "../trade-finance/model";
import { shelf } from "../trade-finance/shelf";

export const fetchProducts = (): Promise<readonly Pick<LetterOfCreditProduct, "id" | "name">[]> =>
  fetchList("letterOfCreditProductDTOs", { url: "products/letterofcredits" });

export const fetchProduct = (productId: string): Promise<LetterOfCreditProduct> =>
  fetchRecord("letterOfCreditProductDTO", { url: "products/letterofcredits/{productId}" }, { productId });

/** The templates and drafts of letters of credit. */
export const letters = shelf<LetterOfCredit>("letterofcredits", { many: "letterOfCreditDTOs", one: "letterOfCredit", key: "id" });

/** What the bank has made of a letter of credit that it was sent. */
type Taken = Answer<{ letterOfCredit?: { id: string; applicationNumber?: string } }>;

/** Applies for a letter of credit. */
export const initiateLC = (record: LetterOfCredit): Promise<Taken> =>
  baseService.add({ url: "letterofcredits", data: JSON.stringify({ ...record, state: "INITIATED", visibility: "PRIVATE" }) });

/** What a letter of credit says by codes, in words. */
export interface LetterNames extends Names {
  product?: string;
  incoterm?: string;
}

export async function readLetterNames(lc: LetterOfCredit): Promise<LetterNames> {
  const { swiftId, availableWith, advisingThroughBankCode, confirmingBankCode } = lc;
  const [names, product, incoterms] = await Promise.all([
    readNames(lc.partyId.value!, lc.branchId, [swiftId, availableWith, advisingThroughBankCode, confirmingBankCode]),
    lc.productId ? unlessFailed(() => fetchProduct(lc.productId)) : undefined,
    lc.incoterm ? unlessFailed(() => fetchIncoterms(lc.incoterm)) : undefined,
  ]);
  return { ...names, product: product?.name, incoterm: incoterms?.[0]?.description };
}
