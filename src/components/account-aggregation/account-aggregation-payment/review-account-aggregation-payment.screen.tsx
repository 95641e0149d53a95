import { Review } from "@/framework/elements/api/review";
import { reviewScreen } from "@/framework/elements/api/review-screen";
import { nls } from "@/resources/nls/aggregate-register-payment";
import type { LinkedAccountPayment, PaymentReview } from "./view-model";

export default reviewScreen<PaymentReview, LinkedAccountPayment>((data, flow) => (
  <Review
    transactionName={nls.header.transferMoney}
    banner={flow?.banner}
    onConfirm={flow?.confirm}
    confirmation={{ successMessage: nls.successMessage }}
    rows={[
      { label: nls.fromAccount, value: [data.fromAccount, data.bankName] },
      { label: nls.toAccount, value: data.toAccount },
      { label: nls.amount, value: data.amount },
      { label: nls.purpose, value: data.purpose },
      { label: nls.comment, value: data.comment },
    ]}
  />
));
