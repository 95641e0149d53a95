import { fetchOnlyList } from "@/base-models/service-base";
import type { Amount, Identifier } from "@/base-models/values";

/** A credit line of a company, with its limit and how much of it is used. */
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

/** Lists the credit lines of a company or, without a company, all that the user may see. */
export const fetchCreditLines = (partyId?: string): Promise<CreditLine[]> =>
  fetchOnlyList({
    url: "parties/lineLimit",
    query: { partyId },
    mockedUrl: "design-dashboard/data/corporateDashboard/credit-line",
  });

/** A product that uses a part of a credit line. */
export interface CreditSubLine {
  referenceNo: string;
  partyId: Identifier;
  productDescription: string;
  maturityDate: string;
  currencyCode: string;
  amountUtilized?: Amount;
  /** The amount that is used, in the currency of the credit line. */
  amountUtilizedCcy?: Amount;
}
