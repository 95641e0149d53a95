import { baseService } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";
import type { SealedIdentification } from "../identification/identification";

interface ResetRequest extends SealedIdentification {
  mobileNumber: string;
  /** One of the account's latest transactions. Missing if the user is identified by a debit card. */
  transactionType?: "D" | "C";
  transactionAmount?: number | null;
}

/** The user whom the bank has recognised. */
export interface Initiated {
  userId: string;
  regId: string;
  aadharI?: Identifier;
  dbcardI?: Identifier;
}

export const initiate = (request: ResetRequest): Promise<Initiated> =>
  baseService.add({ url: "resetpwd/initiate", repeatable: true, version: "cz/v1", body: request });
