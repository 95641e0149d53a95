import { baseService } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";
import type { SealedIdentification } from "../identification/identification";

interface ResetRequest extends SealedIdentification {
  mobileNumber: string;
  /** One of the account's last transactions, from those who don't name its card. */
  transactionType?: "D" | "C";
  transactionAmount?: number | null;
}

/** Whom the bank has recognised. */
export interface Initiated {
  userId: string;
  regId: string;
  aadharI?: Identifier;
  dbcardI?: Identifier;
}

export const initiate = (request: ResetRequest): Promise<Initiated> =>
  baseService.add({ url: "resetpwd/initiate", repeatable: true, version: "cz/v1", body: request });
