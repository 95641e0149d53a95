import { Review } from "@/framework/elements/api/forms/review";
import { type ComponentParams, screen } from "@/framework/screen";
import type { Identifier } from "@/records/values";
import { nls } from "../epi-transaction.texts";
import { reviewOf } from "../layouts";
import type { MerchantRequest } from "../payment";
import { paymentOf } from "./view-model";

/** What the bank has kept of a payment that waits. */
type Kept = MerchantRequest & { account?: Identifier; remark?: string };

/** Shows a company's approver what is paid to a merchant or a tax office, as its maker has seen it. */
export default screen(
  ({ params }: ComponentParams<{ data: Kept }>) => params.data,
  ({ account, remark, ...asked }) => (
    <Review transactionName={nls.review} rows={reviewOf({ ...paymentOf(asked), account: account && { id: account }, remarks: remark })} />
  ),
);
