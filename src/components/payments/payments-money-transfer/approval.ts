import type { Reviews } from "@/framework/elements/api/forms/stored-review";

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

export default {
  PC_F_SELF: "review-payment-self",
  PC_F_INTRNL: "review-payment-internal",
  PC_F_DOM: "review-payment-domestic",
  PC_F_IT: "review-payment-international",
  PC_F_P2P: "review-payment-peer-to-peer",
  PC_F_DOMDRAFT: "review-domestic-demand-draft",
  PC_F_ID: "review-international-demand-draft",
  PC_F_SI: ofKind,
} satisfies Reviews;
