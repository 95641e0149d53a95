/** The review screens by transaction type. */
export const reviews = {
  SELFFT: "review-payment-self",
  INTERNALFT: "review-payment-internal",
  DOMESTICFT: "review-payment-domestic",
  INTERNATIONALFT: "review-payment-international",
  PEERTOPEER: "review-payment-peer-to-peer",
  DOMESTICDRAFT: "review-domestic-demand-draft",
  INTERNATIONALDRAFT: "review-international-demand-draft",
} as const;
