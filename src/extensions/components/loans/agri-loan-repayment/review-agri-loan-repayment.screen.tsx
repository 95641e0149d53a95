import { repaymentReview } from "@/components/loans/loan-repayment/review";
import { configuration } from "@/framework/constants/constants";
import { nls } from "@/resources/nls/confirm-screen";

const { actions } = nls.confirm;

/** Leads on to the loan, which each segment finds in another place. */
export default repaymentReview(() => ({
  template: "confirm-screen/agri-loan-template",
  actions: [
    configuration.userSegment === "RETAIL" && {
      label: actions.goToAgriLoanDetails,
      onClick: ({ openTransaction }) => openTransaction("agri-loan-details", "agri-loans"),
    },
    configuration.userSegment === "CORP" && {
      label: actions.goToAccountDetails,
      onClick: ({ dashboard }) => dashboard.switchModule("loans"),
    },
  ],
}));
