import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";

export interface CustomerDetails {
  partyId: string;
  /** With the country's dialling code. */
  mobileNumber: string;
}

/** Fails if the bank has no customer with these details. */
export const checkCustomer = (details: CustomerDetails): Promise<Answer> =>
  baseService.add({ url: "credentials/validateforgotUserId", repeatable: true, version: "cz/v1", body: details });
