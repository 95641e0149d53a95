import type { Amount } from "@/base-models/values";
import type { CardTerms } from "@/records/products";

/** What applying for a card costs: in the bank's own words, where its offer has some. */
export const feeOf = (terms: CardTerms | undefined, applicationFees: number | undefined, currency: string): string | Amount | undefined =>
  terms?.remarks?.[0] || (applicationFees === undefined ? undefined : { amount: applicationFees, currency });
