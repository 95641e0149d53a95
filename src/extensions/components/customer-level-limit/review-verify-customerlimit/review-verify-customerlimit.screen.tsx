/*
 * Shows the current and the chosen package side by side, and requests the chosen one on
 * confirmation. Its state is just the params from the limit form, so it loads nothing itself.
 */
import { withLimits } from "@/base-models/bank-limits";
import { Review } from "@/framework/elements/api/forms/review";
import { type ComponentParams, screen } from "@/framework/screen";
import { changeLimit, type LimitOffer, offerText } from "../customer-limit";
import { nls } from "../customer-limit.texts";

const texts = nls.customerLimitLocale;

interface Params {
  current?: LimitOffer;
  chosen: LimitOffer;
  /** The highest limit that customers can choose without visiting their branch, as text. */
  most: string;
}

export default screen(
  ({ params }: ComponentParams<Params>) => params,
  ({ current, chosen, most }, dashboard) => (
    <Review
      transactionName={nls.headers.change}
      submit={texts.confirm}
      rows={[
        { label: texts.currentLimit, value: current && offerText(current) },
        { label: texts.currentLimitDelete, value: offerText(chosen) },
      ]}
      onConfirm={async () => {
        // Comes first and is awaited: if the bank refuses, the error ends onConfirm here, and the
        // success message isn't reached.
        await changeLimit(chosen.id);
        await dashboard.loadComponent("review-confirm-customerlimit", { msg: texts.createSuccessMessage });
        // The outcome has a screen of its own, so there is no result to hand to the review.
        return undefined;
      }}
    >
      <p style={{ whiteSpace: "pre-line" }}>{withLimits(texts.footerMsgCustomer, most)}</p>
    </Review>
  ),
);
