import { baseService, fetchOnlyList } from "@/base-models/service-base";
import type { CreditLine, CreditSubLine } from "@/records/credit-lines";

export interface LineLimitDetails {
  header: CreditLine & { liabilityId: string };
  sublineList?: CreditSubLine[];
}

export const allParties = "ALL";

/** The lines of a company, or of all whose lines the user may see. */
export const getCreditLimits = (partyId: string): Promise<readonly CreditLine[]> =>
  fetchOnlyList({ url: "parties/lineLimit", query: partyId === allParties ? undefined : { partyId } });

export const getLimitDetails = (partyId: string, lineId: string): Promise<LineLimitDetails> =>
  baseService.fetch({ url: "parties/lineLimit/{lineId}", query: { partyId } }, { lineId });
