/*
 * Supplies the words for applying for a KCC loan and for viewing the status of such applications.
 */
import { bundle } from "@/resources/bundle";

/**
 * The `apply` group is passed as a whole to `branchLoan`, so it must keep the nine keys required
 * there. Its own `status` is the label of the link to the other screen.
 */
export const nls = bundle("apply-kcc-loan", {
  status: {
    statusHead: "KCC Loan Application Status",
    urn: "Reference Number",
    lnType: "Loan Type",
    lnSubType: "Loan Sub-type",
    goldLoan: "Agri - Gold loan with bullet repayment within 12 months (Loan against Jewellery)",
    none: "You have no KCC loan application.",
    back: "Apply KCC Loan",
  },
  apply: {
    heading: "Apply KCC Loan",
    note: "The loan is secured by jewellery and repaid in full within 12 months. The branch values the jewellery.",
    banner: "You initiated a request for a KCC loan. Please review details before you confirm!",
    amount: "Loan Amount",
    city: "City",
    branch: "Branch",
    purpose: "Crop or activity to be financed",
    number: "Application Number",
    submitted: "Your application has been submitted. The branch will call you.",
    status: "View KCC Loan Application Status",
  },
});
