import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";

/** Letters with PINs that were made for one branch. */
export interface Batch {
  batchId: string;
  branchId: string;
  branchName: string;
  createdBy?: string;
}

const version = "cz/v1";

export const generatePin = (branchId: string, branchName: string): Promise<Answer<Batch>> =>
  baseService.add({ url: "pinMailer/generate", version, data: JSON.stringify({ branchId, branchName }) });

export async function fetchBatches(idBranch: string, branchName: string): Promise<readonly Batch[]> {
  const answer: { batchList?: Batch[] } = await baseService.fetch({
    url: "pinMailer/getBatchList",
    query: { idBranch, branchName },
    version,
  });
  return answer.batchList ?? [];
}

export const printBatches = (listRequestDTO: readonly Batch[]): Promise<Answer> =>
  baseService.patch({ url: "pinMailer/print", version, data: JSON.stringify({ listRequestDTO }) });

/** Staff write the number without the zeros that the bank puts before it. */
export const shortBatchId = (batchId: string): string => batchId.replace(/^0+/, "");
