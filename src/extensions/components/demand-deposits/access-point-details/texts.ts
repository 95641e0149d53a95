/*
 * Holds the screen's texts, with access point names keyed by the bank's ids.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("access-point-details", {
  accessPoints: {
    APINTERNET: "Internet Banking Access",
    APMOBAPP: "Mobile Banking Access",
    APMOBRESP: "Mobile Responsive Access",
    APSOFTTOKEN: "APSOFTTOKEN",
  },
  proceed: "Save",
});
