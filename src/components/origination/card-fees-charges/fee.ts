import type { CardTerms } from "@/records/products";
import type { Amount } from "@/records/values";

/** What applying for a card costs: in the bank's own words, where its offer has some. */
export const feeOf = (terms: CardTerms | undefined, applicationFees: number | undefined, currency: string): string | Amount | undefined =>
  terms?.remarks?.[0] || (applicationFees === undefined ? undefined : { amount: applicationFees, currency });
