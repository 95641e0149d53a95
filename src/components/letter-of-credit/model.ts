import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import type { LetterOfCredit, LetterOfCreditProduct } from "@/records/trade-finance";
import { fetchIncoterms, ifKnown, type Names, readNames } from "../trade-finance/model";
import { shelf } from "../trade-finance/shelf";

export async function fetchProducts(): Promise<readonly Pick<LetterOfCreditProduct, "id" | "name">[]> {
  const answer: { letterOfCreditProductDTOs?: LetterOfCreditProduct[] } = await baseService.fetch({ url: "products/letterofcredits" });
  return answer.letterOfCreditProductDTOs ?? [];
}

export async function fetchProduct(productId: string): Promise<LetterOfCreditProduct> {
  const answer: { letterOfCreditProductDTO: LetterOfCreditProduct } = await baseService.fetch(
    { url: "products/letterofcredits/{productId}" },
    { productId },
  );
  return answer.letterOfCreditProductDTO;
}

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
    ifKnown(lc.productId && fetchProduct(lc.productId)),
    ifKnown(lc.incoterm && fetchIncoterms(lc.incoterm)),
  ]);
  return { ...names, product: product?.name, incoterm: incoterms?.[0]?.description };
}
