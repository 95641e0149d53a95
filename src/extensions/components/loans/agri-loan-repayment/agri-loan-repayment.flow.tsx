import { configuration } from "@/base-models/constants/constants";
import { baseService } from "@/base-models/service-base";
import { repaymentFlow } from "@/components/loans/loan-repayment/repayment";
import { nls as confirmTexts } from "@/resources/nls/confirm-screen";

const { actions } = confirmTexts.confirm;

/** In the end it leads on to the loan, which each segment finds in another place. */
export default repaymentFlow({
  loans: "agriloan/getloans",
  send: (repayment) =>
    baseService.add({ url: "agriloan/repayment", version: "cz/v1", dedupeKey: [repayment.loanAccountId.value], body: repayment }),
  template: "confirm-screen/agri-loan-template",
  followUps: () => [
    configuration.userSegment === "RETAIL" && {
      label: actions.goToAgriLoanDetails,
      opens: "agri-loan-details",
      onClick: ({ openTransaction }) => openTransaction("agri-loan-details", "agri-loans"),
    },
    configuration.userSegment === "CORP" && {
      label: actions.goToAccountDetails,
      enters: "loans",
    },
  ],
});
