import { fetchOnlyList } from "@/base-models/service-base";
import type { Amount, Identifier } from "@/base-models/values";

/** What a company may owe the bank in one way. */
export interface CreditLine {
  partyId: Identifier;
  partyName?: string;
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

/** The lines of a company; without one, all whose lines the user may see. */
export const fetchCreditLines = (partyId?: string): Promise<CreditLine[]> =>
  fetchOnlyList({
    url: "parties/lineLimit",
    query: { partyId },
    mockedUrl: "design-dashboard/data/corporateDashboard/credit-line",
  });

/** A product that was drawn against a line. */
export interface CreditSubLine {
  referenceNo: string;
  partyId: Identifier;
  productDescription: string;
  maturityDate: string;
  currencyCode: string;
  amountUtilized?: Amount;
  /** The amount that was used, in the line's currency. */
  amountUtilizedCcy?: Amount;
}
