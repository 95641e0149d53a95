/*
 * Sets up the tracker from the guided settings. The spread comes first, so that the members after
 * it win.
 */
import { tracker } from "@/components/application-tracking/tracker";
import { guided } from "@/components/application-tracking/tracker-settings";

export default tracker({
  ...guided,
  panels: { LOANS: ["application-documents", "application-offer"] },
  actions: false,
  persons: { ofApplicants: true },
  documents: { deletable: true, named: ["applicationId", "transactionType"] },
});
