import { emptyToNull } from "@/base-models/left-out";
import type { Answer } from "@/base-models/request";
import { baseService, fetchList } from "@/base-models/service-base";
import { draftStore } from "@/records/trade-applications";
import type { LetterOfCredit, LetterOfCreditProduct } from "@/records/trade-finance";

export const fetchProducts = (): Promise<readonly Pick<LetterOfCreditProduct, "id" | "name">[]> =>
  fetchList("letterOfCreditProductDTOs", { url: "products/letterofcredits" });

/** The templates and drafts of letters of credit. */
export const letters = draftStore("letterofcredits", { many: "letterOfCreditDTOs", one: "letterOfCredit", key: "id" });

/** The response to an application, with the numbers that the bank has assigned. */
type Taken = Answer<{ letterOfCredit?: { id: string; applicationNumber?: string } }>;

/** Applies for a letter of credit. */
export const initiateLC = (record: LetterOfCredit): Promise<Taken> =>
  baseService.add({ url: "letterofcredits", dedupeKey: [], body: { ...emptyToNull(record), state: "INITIATED", visibility: "PRIVATE" } });
