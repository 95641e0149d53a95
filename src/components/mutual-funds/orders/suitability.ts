import { format } from "@/base-models/formatters";
import { askUser } from "@/base-models/questions";
import type { InvestmentScheme } from "@/records/mutual-funds";
import { nls } from "./order.texts";

/**
 * Returns true if the customer wants all these schemes. They're asked about each one that doesn't fit their risk profile, except the
 * `known` ones, about which they were asked before.
 */
export async function wantedAllTheSame(schemes: readonly InvestmentScheme[], known: readonly string[] = []): Promise<boolean> {
  for (const { suitable, schemeCode, schemeName } of schemes)
    if (!suitable && !known.includes(schemeCode) && !(await askUser(nls.unsuitable, format(nls.unsuitableQuestion, { schemeName }))))
      return false;
  return true;
}
