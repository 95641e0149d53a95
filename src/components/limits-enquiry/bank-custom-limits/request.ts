import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import type { LimitPackage } from "@/records/limits";

/** A user's limits as revised by an administrator. */
export interface Revision {
  /** Sent in the address of the request. */
  userId: string;
  limitPackageDTOList: LimitPackage[];
  transactionName: string;
  /** The touch point's name. */
  accessPointValue: string;
  effectiveDate: string;
  expiryDate?: string;
}

const ownLimits = "users/{userId}/customLimitPackage";

/** Returns the address by which a pending revision is found. There can be only one for each transaction at a touch point. */
export const revisionOf = (query: Pick<Revision, "accessPointValue" | "transactionName">) => ({ url: ownLimits, query }) as const;

export const createBankCustomLimits = ({ userId, ...request }: Revision): Promise<Answer> =>
  baseService.add({ url: ownLimits, dedupeKey: [request.transactionName, request.accessPointValue], body: request }, { userId });
