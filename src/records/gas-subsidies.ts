import type { Identifier } from "@/base-models/values";

/** A consumer, as registered with the gas company. */
export interface GasConsumer {
  lpgId: string;
  dateOfBirth: string;
  name: string;
  addressLine1: string;
  addressLine2?: string;
  addressLine3?: string;
}

/** A gas consumer, with the account that receives the subsidy if one has been chosen. */
export interface GasSubsidy extends GasConsumer {
  accountId?: Identifier;
}
