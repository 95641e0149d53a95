import type { MarketSettings } from "@/components/origination/application";
import type { ProductClass } from "@/records/products";

/** Components that show more about an application, each in a section of its own. Those that the active layer doesn't have are left out. */
export type Panel = "application-fees-view" | "application-documents" | "application-offer" | "account-summary";

/** The differences between the markets' trackers. */
export interface TrackerSettings {
  /** The sections of an application by its product class, in their order. */
  panels: { readonly [Class in ProductClass]?: readonly Panel[] };
  /** True if the application's details and status history can be viewed. */
  views: boolean;
  /** True if the bank lists the pending actions. Otherwise, only a decision on its offer can be pending. */
  actions: boolean;
  /**
   * True if the primary applicant can also cancel an application before the bank has started to process it, e.g. while a co-applicant
   * hasn't registered yet.
   */
  cancelsWaiting?: boolean;
  /** How the bank's requests identify applicants who are invited to register. */
  persons?: Pick<MarketSettings, "ofApplicants" | "wholeKeys">;
  /** Which fees are shown: those of the application, or the bank's fees in the loan's funding table. */
  fees: "application" | "funding";
  documents: {
    /** True if the user can delete files that were sent. */
    deletable: boolean;
    /** The details that a file's address contains in addition to its owner. */
    named: readonly ("applicationId" | "transactionType")[];
  };
}

/** Settings of the markets that guide their applicants until the account or card is ready. */
export const guided: TrackerSettings = {
  panels: {
    LOANS: ["application-fees-view", "application-documents", "application-offer", "account-summary"],
    CREDIT_CARD: ["application-documents"],
  },
  views: true,
  actions: true,
  fees: "funding",
  documents: { deletable: true, named: ["transactionType"] },
};
