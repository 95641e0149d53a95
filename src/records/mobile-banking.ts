import type { Identifier } from "@/base-models/values";

export interface MobileBanking {
  customerId: string;
  status: "NOT_REGISTERED" | "ACTIVE" | "BLOCKED";
  mobileNumber?: string;
  primaryAccount?: Identifier;
  secondaryAccount?: Identifier;
  dateOfRegistration?: string;
}

/** What a request changes, beside the status that its code stands for. */
export interface MobileBankingChange {
  status: "R" | "D" | "A" | "L" | "MA" | "MB";
  primaryAccount?: Identifier;
  secondaryAccount?: Identifier;
  newMobileNumber?: string;
}
