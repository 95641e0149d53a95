import type { Identifier } from "@/base-models/values";

export interface MobileBanking {
  customerId: string;
  status: "NOT_REGISTERED" | "ACTIVE" | "BLOCKED";
  mobileNumber?: string;
  primaryAccount?: Identifier;
  secondaryAccount?: Identifier;
  dateOfRegistration?: string;
}

/** A requested change of mobile banking. The code in `status` says what is requested, the other members contain new values. */
export interface MobileBankingChange {
  status: "R" | "D" | "A" | "L" | "MA" | "MB";
  primaryAccount?: Identifier;
  secondaryAccount?: Identifier;
  newMobileNumber?: string;
}
