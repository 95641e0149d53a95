import { type Holding, holdingOf, holdingsIn, ownLists } from "@/records/accounts";
import { linkedLists } from "@/records/external-accounts";

/** An account at this bank or another. */
export interface AnyHolding extends Holding {
  /** None at this bank. */
  bankName?: string;
}

/** All that the customer has and owes, here and at the other banks. */
export async function fetchAggregatedHoldings(localCurrency: string) {
  const own = ownLists();
  const others = await linkedLists(undefined, own);
  return holdingsIn<Omit<AnyHolding, "local">>(localCurrency, [...own, ...others.map(async (accounts) => (await accounts).map(holdingOf))]);
}
