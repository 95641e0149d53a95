import { configuration } from "@/base-models/constants/constants";
import { baseService } from "@/base-models/service-base";
import { repaymentFlow } from "@/components/loans/loan-repayment/repayment";
import { nls as confirmTexts } from "@/resources/nls/confirm-screen";

const { actions } = confirmTexts.confirm;

/** Repays an agricultural loan. The confirm screen leads to the loan, which is in a different place for each segment. */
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
