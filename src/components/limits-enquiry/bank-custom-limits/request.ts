import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import type { LimitPackage } from "@/records/limits";

/** A user's limits as an administrator revises them. */
export interface Revision {
  /** Stands in the address of the call. */
  userId: string;
  limitPackageDTOList: LimitPackage[];
  transactionName: string;
  /** The touch point's name. */
  accessPointValue: string;
  effectiveDate: string;
  expiryDate?: string;
}

export const createBankCustomLimits = ({ userId, ...request }: Revision): Promise<Answer> =>
  baseService.add({ url: "users/{userId}/customLimitPackage", data: JSON.stringify(request) }, { userId });
