import type { Answer } from "@/base-models/request";
import { baseService, fetchOnlyList } from "@/base-models/service-base";
import type { PinBatch } from "@/records/password-kits";

const version = "cz/v1";

export const generatePin = (branchId: string, branchName: string): Promise<Answer<Partial<PinBatch>>> =>
  baseService.add({ url: "pinMailer/generate", version, body: { branchId, branchName } });

export const fetchBatches = (idBranch: string, branchName: string): Promise<readonly PinBatch[]> =>
  fetchOnlyList({
    url: "pinMailer/getBatchList",
    query: { idBranch, branchName },
    version,
  });

export const printBatches = (listRequestDTO: readonly PinBatch[]): Promise<Answer> =>
  baseService.patch({ url: "pinMailer/print", version, body: { listRequestDTO } });

/**
 * Removes the leading zeros of the bank's number, as staff don't use them. Empty if the batch has no number yet because it awaits approval.
 */
export const shortBatchId = (batchId = ""): string => batchId.replace(/^0+/, "");
