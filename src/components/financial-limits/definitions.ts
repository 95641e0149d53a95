import type { Answer } from "@/base-models/request";
import { baseService, fetchOnlyRecord } from "@/base-models/service-base";
import { type Limit, searchLimit } from "@/records/limits";

/** The definitions of one kind in one currency. */
export const fetchLimits = (limitType: Limit["limitType"], currency: string): Promise<readonly Limit[]> =>
  searchLimit({ limitType, currency });

export const fetchLimitDetails = (limitId: string): Promise<Limit> => fetchOnlyRecord({ url: "financialLimits/{limitId}" }, { limitId });

export const createLimit = (limit: Limit): Promise<Answer> => baseService.add({ url: "financialLimits", body: limit });

export const deleteLimit = (limitId: string): Promise<Answer> => baseService.remove({ url: "financialLimits/{limitId}" }, { limitId });
