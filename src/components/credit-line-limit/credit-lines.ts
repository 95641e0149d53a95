/*
 * Reads credit lines from the bank, either as a list or singly with the sub-lines below them.
 */
import { baseService } from "@/base-models/service-base";
import { type CreditLine, type CreditSubLine, fetchCreditLines } from "@/records/credit-lines";

export interface LineLimitDetails {
  header: CreditLine & { liabilityId: string };
  sublineList?: CreditSubLine[];
}

export const allParties = "ALL";

/**
 * Turns the ALL choice into undefined, so that the marker isn't passed on as if it were a party
 * ID.
 */
export const fetchCreditLimits = (partyId: string): Promise<readonly CreditLine[]> =>
  fetchCreditLines(partyId === allParties ? undefined : partyId);

export const fetchLineLimit = (partyId: string, lineId: string): Promise<LineLimitDetails> =>
  baseService.fetch({ url: "parties/lineLimit/{lineId}", query: { partyId } }, { lineId });
