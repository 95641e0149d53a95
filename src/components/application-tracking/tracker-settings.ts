import type { Application } from "@/components/origination/application";
import type { ProductClass } from "@/records/products";

/** The components that say more of an application, each in a section of its own. One that isn't there has no section. */
export type Panel = "application-fees-view" | "application-documents" | "application-offer" | "account-summary";

/** In what the markets' trackers differ. */
export interface TrackerSettings {
  /** The sections of an application by its product class, in their order. */
  panels: { readonly [Class in ProductClass]?: readonly Panel[] };
  /** Details and status history can be read, too. */
  views: boolean;
  /** The bank tells what it waits for. If not, it can only be an answer to its offer. */
  actions: boolean;
  /** Whoever began it can withdraw it also while nobody is at work on it, such as until somebody else has registered. */
  cancelsWaiting?: boolean;
  /** How the bank is told who registers. */
  persons?: Pick<Application, "ofApplicants" | "wholeKeys">;
  /** Which fees are shown: those of the application, or the bank's share in how the loan is funded. */
  fees: "application" | "funding";
  documents: {
    /** What was sent can be taken back. */
    deletable: boolean;
    /** How a file's address says what it belongs to. */
    named: readonly ("applicationId" | "transactionType")[];
  };
}

/** What markets show that lead their applicants on to the account or the card. */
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
