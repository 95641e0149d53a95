import type { Reviews } from "@/framework/elements/api/forms/stored-review";

/** What was sent back is paid from its merchant's page again. */
export default {
  CZMTCR: {
    review: "review-epi-transaction",
    again: async (dashboard, { paymentId }: { paymentId: string }) => {
      const { epiRefId } = await (await import("../payment")).readMerchant(paymentId);
      return dashboard.loadComponent("epi-transaction", { epiRefId, again: true });
    },
    needsReason: true,
  },
} satisfies Reviews;
