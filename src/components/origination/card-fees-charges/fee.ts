import type { Amount } from "@/base-models/values";
import type { CardTerms } from "@/records/products";

/** Returns the fee for a credit card application: the remark in the offer's terms or, if there is none, the amount. */
export const feeOf = (terms: CardTerms | undefined, applicationFees: number | undefined, currency: string): string | Amount | undefined =>
  terms?.remarks?.[0] || (applicationFees === undefined ? undefined : { amount: applicationFees, currency });
