import type { Reviews } from "@/framework/elements/api/forms/stored-review";

export default {
  CH_N_RDC: ({ cardType }: { cardType: string }) => (cardType === "VIRTUAL" ? "review-virtual-card-request" : "review-debit-card-apply"),
} satisfies Reviews;
