import { fetchOnlyList } from "@/base-models/service-base";
import type { Amount, Identifier } from "@/base-models/values";

/** What a company may owe the bank in one way. */
export interface CreditLine {
  partyId: Identifier;
  partyName: string;
  lineId: string;
  serialNumber: string;
  lineAmount: Amount;
  utilizedAmount: Amount;
}

export const fetchLines = (): Promise<CreditLine[]> =>
  fetchOnlyList({ url: "parties/lineLimit", mockedUrl: "design-dashboard/data/corporateDashboard/credit-line" });
