import type { Reviews } from "@/framework/elements/api/forms/stored-review";
import { payAgain } from "../again";

const reviews = {
  SELFFT: "review-payment-self",
  INTERNALFT: "review-payment-internal",
  DOMESTICFT: "review-payment-domestic",
  INTERNATIONALFT: "review-payment-international",
  PEERTOPEER: "review-payment-peer-to-peer",
  DOMESTICDRAFT: "review-domestic-demand-draft",
  INTERNATIONALDRAFT: "review-international-demand-draft",
} as const;

/** An instruction is decided on the review of what it pays. */
const ofKind = ({ transactionType }: { transactionType: keyof typeof reviews }) => reviews[transactionType];

const paid = (type: keyof typeof reviews) => ({ review: reviews[type], again: payAgain });

export default {
  PC_F_SELF: paid("SELFFT"),
  PC_F_INTRNL: paid("INTERNALFT"),
  PC_F_DOM: paid("DOMESTICFT"),
  PC_F_IT: paid("INTERNATIONALFT"),
  PC_F_P2P: paid("PEERTOPEER"),
  PC_F_DOMDRAFT: paid("DOMESTICDRAFT"),
  PC_F_ID: paid("INTERNATIONALDRAFT"),
  PC_F_SI: ofKind,
} satisfies Reviews;
