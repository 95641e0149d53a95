/*
 * Sets up the shared repayment flow for the list "loan", with the amounts due read separately, and
 * offers the loan's page as the next step after a repayment.
 */
import type { Identifier } from "@/base-models/values";
import type { FollowUp } from "@/framework/elements/api/confirm-screen/confirmation";
import { repayLoan } from "@/records/loans";
import { nls as confirmTexts } from "@/resources/nls/confirm-screen";
import { repaymentFlow } from "./repayment";

const toLoan = (id: Identifier): FollowUp => ({
  label: confirmTexts.confirm.actions.goToLoanDetails,
  opens: "loan-details",
  // Passing the id makes the details page open with the loan that was just repaid.
  onClick: ({ dashboard }) => dashboard.loadComponent("loan-details", { id }),
});

export default repaymentFlow({
  loans: "loan",
  details: true,
  send: repayLoan,
  followUps: ({ loanAccountId }) => [toLoan(loanAccountId)],
});
