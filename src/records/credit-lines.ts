import type { Amount, Identifier } from "@/base-models/values";

/** What a company may owe the bank in one way. */
export interface CreditLine {
  partyId: Identifier;
  partyName: string;
  mainLine: string;
  lineId: string;
  serialNumber: string;
  startDate: string;
  expiryDate: string | null;
  revolving: boolean;
  lineAmount: Amount;
  utilizedAmount: Amount;
  outstandingAmount: Amount;
}

/** A product that was drawn against a line. */
export interface CreditSubLine {
  referenceNo: string;
  partyId: Identifier;
  productDescription: string;
  maturityDate: string;
  currencyCode: string;
  amountUtilized?: Amount;
  /** The same in the line's currency. */
  amountUtilizedCcy?: Amount;
}
