import type { Identifier } from "@/base-models/values";

/** The consumer as the gas company knows him. */
export interface GasConsumer {
  lpgId: string;
  dateOfBirth: string;
  name: string;
  addressLine1: string;
  addressLine2?: string;
  addressLine3?: string;
}

/** With the account that gets his subsidy, once he has named one. */
export interface GasSubsidy extends GasConsumer {
  accountId?: Identifier;
}
