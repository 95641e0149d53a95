import { Due } from "@/components/payments/payments-money-transfer/due";
import { NamedComponent } from "@/framework/component";
import { type ComponentParams, screen } from "@/framework/screen";
import type { BillerPaymentDetails } from "@/records/bill-payments";

interface Params {
  data: BillerPaymentDetails;
  mode?: "approval";
}

/** Each way of paying a biller has a review of its own, though all are sent to one place. */
const reviewOf = ({ billerRegistrationId, billerType }: BillerPaymentDetails) => {
  if (billerRegistrationId) return "review-bill-payment";
  return billerType === "QUICK_RECHARGE" ? "review-quick-recharge" : "review-quick-bill-payment";
};

/** A bill payment that waits, as its approver sees it. */
export default screen(
  ({ params }: ComponentParams<Params>) => params,
  (params) => (
    <>
      <Due on={params.data.paymentDate!} isForNow={params.data.payLater !== "true"} />
      <NamedComponent name={reviewOf(params.data)} family="bill-payments" params={params} />
    </>
  ),
);
