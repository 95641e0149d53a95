/*
 * Holds the report labels, under the codes that the list of links uses.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("fund-reports-widget", {
  heading: "Reports",
  title: "Click here for {reportLabel}",
  reports: {
    CGR: "Capital Gain Reports",
    DTR: "Detailed Transaction Reports",
    DIVR: "Dividend Reports",
  },
});
