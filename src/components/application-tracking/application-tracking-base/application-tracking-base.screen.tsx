/*
 * Configures the shared tracker for this market's applications: loans get panels for fees,
 * documents and account, other products just the documents.
 */
import { tracker } from "../tracker";

const papers = ["application-documents"] as const;

export default tracker({
  panels: {
    CASA: papers,
    TERM_DEPOSITS: papers,
    CREDIT_CARD: papers,
    LOANS: ["application-fees-view", "application-documents", "account-summary"],
  },
  views: false,
  actions: false,
  cancelsWaiting: true,
  fees: "application",
  documents: { deletable: false, named: ["applicationId"] },
});
