/*
 * Wording for the Shishu Mudra loan. These keys override those of the shared application texts.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("shishu-mudra-loan", {
  heading: "Apply for Shishu Mudra Loan",
  note: "An unsecured loan for small or new businesses.",
  banner: "You initiated a request for a Shishu Mudra loan. Please review details before you confirm!",
  purpose: "Business to be financed",
});
