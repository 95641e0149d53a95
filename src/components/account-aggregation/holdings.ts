import { type Holding, holdingOf, holdingsIn, ownLists } from "@/records/accounts";
import { linkedLists } from "@/records/external-accounts";

/** An account at this bank or another. */
export interface AnyHolding extends Holding {
  /** The name of the other bank. Missing for accounts at this one. */
  bankName?: string;
}

/** Reads everything that the customer has and owes, at this bank and at others. */
export async function fetchAggregatedHoldings(localCurrency: string) {
  const own = ownLists();
  const others = await linkedLists(undefined, own);
  return holdingsIn<Omit<AnyHolding, "local">>(localCurrency, [...own, ...others.map(async (accounts) => (await accounts).map(holdingOf))]);
}
