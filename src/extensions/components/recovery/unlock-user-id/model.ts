import { baseService } from "@/base-models/service-base";
import type { Identifier } from "@/base-models/values";
import type { SealedIdentification } from "../identification/identification";
import type { UnlockMode } from "./modes";

/** The registration that the bank has started, and the mobile number to which it sends the code. */
export interface Started {
  registrationId: string;
  mobileNumber: Identifier;
}

export const startUnlocking = (identification: SealedIdentification, { start }: UnlockMode): Promise<Started> =>
  baseService.add({ url: start, repeatable: true, version: "cz/v1", body: identification }, { userId: identification.userId });
