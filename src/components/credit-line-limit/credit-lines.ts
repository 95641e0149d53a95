import { baseService } from "@/framework/base-models/service-base";
import type { Amount, Identifier } from "@/records/values";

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
export interface SubLine {
  referenceNo: string;
  partyId: Identifier;
  productDescription: string;
  maturityDate: string;
  currencyCode: string;
  amountUtilized?: Amount;
  /** The same in the line's currency. */
  amountUtilizedCcy?: Amount;
}

export interface LineLimitDetails {
  header: CreditLine & { liabilityId: string };
  sublineList?: SubLine[];
}

export const allParties = "ALL";

/** The lines of a company, or of all whose lines the user may see. */
export async function getCreditLimits(partyId: string): Promise<readonly CreditLine[]> {
  const answer: { lineLimits?: CreditLine[] } = await (partyId === allParties
    ? baseService.fetch({ url: "parties/lineLimit" })
    : baseService.fetch({ url: "parties/lineLimit", query: { partyId } }));
  return answer.lineLimits ?? [];
}

export async function getLimitDetails(partyId: string, lineId: string): Promise<LineLimitDetails> {
  const answer: { lineLimitDetails: LineLimitDetails } = await baseService.fetch(
    { url: "parties/lineLimit/{lineId}", query: { partyId } },
    { lineId },
  );
  return answer.lineLimitDetails;
}
