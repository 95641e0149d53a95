import type { Identifier } from "@/base-models/values";

/** What the order screens are opened with from a summary of holdings: the scheme of a row, and what is to be done with it. */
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
