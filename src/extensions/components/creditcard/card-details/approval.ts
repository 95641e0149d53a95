import product from "@/components/creditcard/approval";
import type { Reviews } from "@/framework/elements/api/forms/stored-review";
import type { CardStatusChange } from "@/records/credit-cards";

const consents = { ACT: "review-credit-card-activation", CLD: "review-credit-card-closure", HTL: "review-block-card" } as const;

export default {
  /** A request from one of the consent screens has no reason, and the bank doesn't return the empty one that was sent. */
  CC_N_CST: (sent: Partial<CardStatusChange> & Pick<CardStatusChange, "statusType">) =>
    sent.statusUpdateReason ? product.CC_N_CST(sent as CardStatusChange) : consents[sent.statusType],
} satisfies Reviews;
