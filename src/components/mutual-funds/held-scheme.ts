import type { Identifier } from "@/base-models/values";

/** The parameters with which a list of holdings opens an order screen: the scheme, and the kind of order. */
export interface HeldScheme {
  schemeCode: string;
  schemeName: string;
  fundHouseCode: string;
  folioNumber: string;
  /** The holding's `accountHoldingId`. */
  holdingId: string;
  instructionTypeCode: "ONE_TIME" | "SIP" | "SWP" | "LATER" | (string & {});
  investmentAccount: Identifier;
}
