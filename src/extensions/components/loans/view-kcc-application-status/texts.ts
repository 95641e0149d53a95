/*
 * Wording for the status page of KCC applications, including the case without an application.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("apply-kcc-loan", {
  status: {
    statusHead: "KCC Loan Application Status",
    urn: "Reference Number",
    lnType: "Loan Type",
    lnSubType: "Loan Sub-type",
    none: "You have no KCC loan application.",
    back: "Apply KCC Loan",
  },
});
