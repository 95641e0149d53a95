import { baseService, fetchRecord } from "@/framework/base-models/service-base";
import type { CreditLine, CreditSubLine } from "@/records/credit-lines";

export interface LineLimitDetails {
  header: CreditLine & { liabilityId: string };
  sublineList?: CreditSubLine[];
}

export const allParties = "ALL";

/** The lines of a company, or of all whose lines the user may see. */
export async function getCreditLimits(partyId: string): Promise<readonly CreditLine[]> {
  const answer: { lineLimits?: CreditLine[] } = await (partyId === allParties
    ? baseService.fetch({ url: "parties/lineLimit" })
    : baseService.fetch({ url: "parties/lineLimit", query: { partyId } }));
  return answer.lineLimits ?? [];
}

export const getLimitDetails = (partyId: string, lineId: string): Promise<LineLimitDetails> =>
  fetchRecord("lineLimitDetails", { url: "parties/lineLimit/{lineId}", query: { partyId } }, { lineId });
