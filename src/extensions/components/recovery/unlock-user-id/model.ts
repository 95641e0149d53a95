import { baseService } from "@/framework/base-models/service-base";
import type { Identifier } from "@/records/values";
import type { Identification } from "../identification/identification";
import type { UnlockMode } from "./modes";

/** What the bank has begun, and the phone that its code will go to. */
export interface Started {
  registrationId: string;
  mobileNumber: Identifier;
}

export const userIdRecoveryRequest = (identification: Identification, { start }: UnlockMode): Promise<Started> =>
  baseService.add(
    { url: start, repeatable: true, version: "cz/v1", data: JSON.stringify(identification) },
    { userId: identification.userId },
  );
