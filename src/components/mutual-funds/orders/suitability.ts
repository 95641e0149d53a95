import { format } from "@/base-models/formatters";
import { askUser } from "@/base-models/questions";
import type { InvestmentScheme } from "@/records/mutual-funds";
import { nls } from "./order.texts";

/** Whether the customer wants all funds, also those that take more risk than his profile allows. `known` are those that he was asked about. */
export async function wantedAllTheSame(schemes: readonly InvestmentScheme[], known: readonly string[] = []): Promise<boolean> {
  for (const { suitable, schemeCode, schemeName } of schemes)
    if (!suitable && !known.includes(schemeCode) && !(await askUser(nls.unsuitable, format(nls.unsuitableQuestion, { schemeName }))))
      return false;
  return true;
}
