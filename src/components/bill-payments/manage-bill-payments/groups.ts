import type { BillerRegistration } from "@/records/biller-registrations";

/** The registrations by what they do, in the order in which they are shown. */
export const groups = ["PRESENTMENT", "PAYMENT", "RECHARGE"] as const;
export type BillerGroup = (typeof groups)[number];

/** Whoever presents bills and can be paid at any time stands where it's of use at present. */
const groupOf = ({ billerType, ebill }: BillerRegistration): BillerGroup =>
  billerType === "PRESENTMENT_PAYMENT" ? (ebill ? "PRESENTMENT" : "PAYMENT") : billerType;

/** A registration without identifiers can't be paid: it isn't listed. */
export const inGroup = (registrations: readonly BillerRegistration[], group: BillerGroup): BillerRegistration[] =>
  registrations.filter((registration) => registration.relationshipDetails?.length && groupOf(registration) === group);
