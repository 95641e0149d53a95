import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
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

const ownLimits = "users/{userId}/customLimitPackage";

/** Where a revision waits: only one for the same transaction at a touch point can. */
export const revisionOf = (query: Pick<Revision, "accessPointValue" | "transactionName">) => ({ url: ownLimits, query }) as const;

export const createBankCustomLimits = ({ userId, ...request }: Revision): Promise<Answer> =>
  baseService.add({ url: ownLimits, dedupeKey: [request.transactionName, request.accessPointValue], body: request }, { userId });
