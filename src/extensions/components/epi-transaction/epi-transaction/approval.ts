import type { Reviews } from "@/framework/elements/api/forms/stored-review";

/** A payment that was sent back is made again on the page for paying merchants. */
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
