import { localCurrency } from "@/framework/base-models/money";
import { baseService } from "@/framework/base-models/service-base";

/** The number under which the bank keeps what a company owes it and has been promised. */
export interface Liability {
  id: string;
  branch: string;
  partyId: string;
}

interface Liabilities {
  liabilitydtos?: Liability[];
}

/** What the reads of facilities and collaterals need. A company without credit has no liability. */
export async function fetchLiability(): Promise<Liability | undefined> {
  const { liabilitydtos = [] }: Liabilities = await baseService.fetch({ url: "liability" });
  return liabilitydtos[0];
}

/** What of a kind is held under a liability. */
export const heldUnder = <Kind extends "facility" | "collateral" | "collateralgroup">(kind: Kind) =>
  `liability/{liability}/${kind}?partyId={partyId}&branchCode={branchCode}&currencyCode={currencyCode}` as const;

/** Fills the address of such a list: the company's own records, or those of a linked one. */
export const asked = ({ id, branch, partyId }: Liability, ofParty = partyId) => ({
  liability: id,
  partyId: ofParty,
  branchCode: branch,
  currencyCode: localCurrency(),
});
