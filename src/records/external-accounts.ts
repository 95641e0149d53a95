import type { Account, HoldingType } from "@/records/accounts";

/** Another bank that can be asked for the customer's accounts there. */
export interface ExternalBank {
  bankCode: string;
  bankName: string;
  oauthEnabled: boolean;
}

/** An account at another bank. */
export interface ExternalAccount extends Account {
  type: HoldingType;
  bankCode: string;
  bankName: string;
  /** Shown among the customer's accounts. */
  linked: boolean;
}
