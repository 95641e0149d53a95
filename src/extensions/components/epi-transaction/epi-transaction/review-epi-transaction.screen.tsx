import { reading } from "@/base-models/calls/reading";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { Review } from "@/framework/elements/api/forms/review";
import { type ComponentParams, screen } from "@/framework/screen";
import { nls } from "../epi-transaction.texts";
import { reviewOf } from "../layouts";
import { readMerchant } from "../payment";
import { paymentOf } from "./view-model";

/** Shows an approver the payment to a merchant or tax office, as its maker has seen it. */
export default screen(
  ({ params }: ComponentParams<{ data: { paymentId: string } }>) => ({ prepared: reading(() => readMerchant(params.data.paymentId)) }),
  ({ prepared }) => (
    <Loaded reading={prepared}>
      {({ remark, ...asked }) => <Review transactionName={nls.review} rows={reviewOf({ ...paymentOf(asked), remarks: remark })} />}
    </Loaded>
  ),
  { reads: "prepared" },
);
