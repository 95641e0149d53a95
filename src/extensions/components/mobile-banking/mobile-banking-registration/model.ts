import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import type { Identifier } from "@/records/values";

export interface MobileBanking {
  customerId: string;
  status: "NOT_REGISTERED" | "ACTIVE" | "BLOCKED";
  mobileNumber?: string;
  primaryAccount?: Identifier;
  secondaryAccount?: Identifier;
  dateOfRegistration?: string;
}

/** What a request changes, beside the status that its code stands for. */
export interface RegistrationChange {
  status: "R" | "D" | "A" | "L" | "MA" | "MB";
  primaryAccount?: Identifier;
  secondaryAccount?: Identifier;
  newMobileNumber?: string;
}

const request = { url: "mobileBanking/registration", version: "cz/v1" } as const;

export const fetchRegistration = (): Promise<MobileBanking> => baseService.fetch({ ...request });

export const changeRegistration = (change: RegistrationChange): Promise<Answer> =>
  baseService.add({ ...request, data: JSON.stringify(change) });
