/*
 * Shows a repayment for checking before it is sent. Confirming calls the `confirm` of the flow
 * that led here; without a flow, the review gets no such function. The result of `further` is
 * spread after the default message, so a `successMessage` in it replaces that default, and other
 * properties are added to it.
 */
import type { Confirmation } from "@/framework/elements/api/confirm-screen/confirmation";
import { Review } from "@/framework/elements/api/review";
import { reviewScreen } from "@/framework/elements/api/review-screen";
import type { Screen } from "@/framework/screen";
import { nls } from "@/resources/nls/review-loan-repayment";
import type { Repayment } from "../model";
import type { LoanRepayment } from "./view-model";

const { loanRepayment: labels } = nls;

/** The repayment before it is confirmed; the confirm screen repeats it. */
export const repaymentReview = (further: () => Confirmation = () => ({})): Screen =>
  reviewScreen<Repayment, LoanRepayment>(({ loanAccountId, casaAcctNo, amt }, flow) => (
    <Review
      transactionName={nls.header}
      banner={nls.common.reviewHeader}
      onConfirm={flow?.confirm}
      confirmation={() => ({ successMessage: nls.confirmationMsg, ...further() })}
      rows={[
        { label: labels.accounttobeCredited, value: loanAccountId },
        { label: labels.accounttobeDebited, value: casaAcctNo },
        { label: labels.amount, value: { amount: amt, currency: "INR" } },
      ]}
    />
  ));
