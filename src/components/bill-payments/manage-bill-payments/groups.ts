import type { BillerRegistration } from "@/records/biller-registrations";

/** The groups of registrations, by type of biller, in the order in which they are shown. */
export const groups = ["PRESENTMENT", "PAYMENT", "RECHARGE"] as const;
export type BillerGroup = (typeof groups)[number];

/**
 * Returns the group of a registration. If a biller can present bills and also be paid at any time, the group depends on whether there is a
 * bill now.
 */
const groupOf = ({ billerType, ebill }: BillerRegistration): BillerGroup =>
  billerType === "PRESENTMENT_PAYMENT" ? (ebill ? "PRESENTMENT" : "PAYMENT") : billerType;

/** Returns the registrations in a group. Those without identifiers can't be paid, so they aren't listed. */
export const inGroup = (registrations: readonly BillerRegistration[], group: BillerGroup): BillerRegistration[] =>
  registrations.filter((registration) => registration.relationshipDetails?.length && groupOf(registration) === group);
