import type { DashboardContext } from "@/framework/dashboard-context";
import type { Reviews } from "@/framework/elements/api/forms/stored-review";
import type { AskedAmendment } from "../amendment";

/** One transaction stands for amendments that a company asks for, and for its answers to those of its exports. */
export default {
  TF_N_ALC: {
    review: (data: object) => ("customerAcceptanceStatus" in data ? "view-amend-lc-application-details" : "review-amend-lc"),
    again: async (dashboard: DashboardContext, amendment: AskedAmendment) => {
      const { amended } = await import("@/records/trade-finance");
      const { fetchLetter } = await import("../issued");
      const letterOfCreditDetails = await fetchLetter(amendment.lcId);
      const after = amended(letterOfCreditDetails, amendment);
      await dashboard.loadComponent("amend-letter-of-credit", { letterOfCreditDetails, again: { amendment, after } });
    },
  },
} satisfies Reviews;
