/*
 * Holds the requests for collections, which the bank's interface calls bills. A new collection is
 * sent with its state and visibility written after the record's own properties, so a record that
 * comes from a template or draft can't bring along its old ones.
 */
import { emptyToNull } from "@/base-models/left-out";
import { type Answer, omitEmpty } from "@/base-models/request";
import { baseService, fetchList } from "@/base-models/service-base";
import { draftStore } from "@/records/trade-applications";
import type { Wanted } from "@/records/trade-bills";
import type { Collection, CollectionProduct } from "@/records/trade-finance";

export const fetchProducts = (): Promise<readonly Pick<CollectionProduct, "id" | "name">[]> =>
  fetchList("billProductDTOs", { url: "products/bills" });

/** The templates and drafts of collections. */
export const collections = draftStore("bills", { many: "billDTOs", one: "bill", key: "id" });

/** Asks the bank to collect a bill. */
export const initiateCollection = (record: Collection): Promise<Answer<{ bill?: { id: string } }>> =>
  baseService.add({ url: "bills", body: { ...emptyToNull(record), state: "INITIATED", visibility: "PRIVATE" } });

/**
 * `media` comes after the caller's criteria, so the download is a PDF whatever `wanted` contains.
 */
export const downloadBills = (wanted: Wanted): Promise<void> =>
  baseService.downloadFile({ url: "bills", query: { ...omitEmpty(wanted), media: "application/pdf" } });
