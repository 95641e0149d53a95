/*
 * Sends the requests that load, create and delete a limit. An ID fills the placeholder in the
 * path, while a new limit travels as the body.
 */
import type { Answer } from "@/base-models/request";
import { baseService, fetchOnlyRecord } from "@/base-models/service-base";
import type { Limit } from "@/records/limits";

/**
 * Names no property for the limit, as its name in the answer can differ between banks.
 */
export const fetchLimitDetails = (limitId: string): Promise<Limit> => fetchOnlyRecord({ url: "financialLimits/{limitId}" }, { limitId });

export const createLimit = (limit: Limit): Promise<Answer> => baseService.add({ url: "financialLimits", body: limit });

export const deleteLimit = (limitId: string): Promise<Answer> => baseService.remove({ url: "financialLimits/{limitId}" }, { limitId });
