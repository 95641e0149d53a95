/*
 * Decides which screen shows a request of this task and how it's taken up again. The member
 * customerAcceptanceStatus tells an answer from a requested amendment. An answer is just
 * displayed, while a requested amendment is first applied to the current letter and then opened in
 * the form.
 */
import type { DashboardContext } from "@/framework/dashboard-context";
import type { Reviews } from "@/framework/elements/api/forms/stored-review";
import type { AskedAmendment } from "@/records/letters-of-credit";

/** The customer's answer to an amendment. */
interface Answered {
  lcId: string;
  amendmentId: string;
  customerAcceptanceStatus: string;
}

const isAnswer = (data: object): data is Answered => "customerAcceptanceStatus" in data;

/** The same task covers the amendments that a company requests, and its answers to amendments of its exports. */
export default {
  TF_N_ALC: {
    review: (data: object) => (isAnswer(data) ? "view-amend-lc-application-details" : "review-amend-lc"),
    again: async (dashboard: DashboardContext, amendment: AskedAmendment | Answered) => {
      if (isAnswer(amendment)) {
        const { lcId, amendmentId } = amendment;
        return dashboard.loadComponent("view-amend-lc-application-details", { lcId, amendmentId });
      }
      const { amendedSince } = await import("../amendment");
      const { fetchLetter } = await import("@/records/letters-of-credit");
      const { lcId, versionNo } = amendment;
      // Both versions are needed: what the amendment changed is found by comparison with the
      // version it was written for, and only that is applied to the current one.
      const [letterOfCreditDetails, then] = await Promise.all([fetchLetter(lcId), fetchLetter(lcId, versionNo)]);
      const after = amendedSince(letterOfCreditDetails, then, amendment);
      await dashboard.loadComponent("amend-letter-of-credit", { letterOfCreditDetails, again: { amendment, after } });
    },
  },
} satisfies Reviews;
