import { Due } from "@/components/payments/payments-money-transfer/due";
import { NamedComponent } from "@/framework/component";
import { type ComponentParams, screen } from "@/framework/screen";
import type { BillerPaymentDetails } from "@/records/bill-payments";

interface Params {
  data: BillerPaymentDetails;
  mode?: "approval";
}

/** Returns the review for a payment. Each way to pay a biller has its own, although all use the same address. */
const reviewOf = ({ billerRegistrationId, billerType }: BillerPaymentDetails) => {
  if (billerRegistrationId) return "review-bill-payment";
  return billerType === "QUICK_RECHARGE" ? "review-quick-recharge" : "review-quick-bill-payment";
};

/** The approver's review of a bill payment. */
export default screen(
  ({ params }: ComponentParams<Params>) => params,
  (params) => (
    <>
      <Due date={params.data.paymentDate!} isForNow={params.data.payLater !== "true"} />
      <NamedComponent name={reviewOf(params.data)} family="bill-payments" params={params} />
    </>
  ),
);
