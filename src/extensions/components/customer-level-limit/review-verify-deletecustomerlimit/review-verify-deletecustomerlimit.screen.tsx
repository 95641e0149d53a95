/*
 * Asks the customer to confirm before their own choice of limit is deleted. The packages in the
 * rows are only for information: deleteLimit takes no id, so asked has no effect on what is sent.
 */
import { Review } from "@/framework/elements/api/forms/review";
import { type ComponentParams, screen } from "@/framework/screen";
import { deleteLimit, type LimitOffer, offerText } from "../customer-limit";
import { nls } from "../customer-limit.texts";

const texts = nls.customerLimitLocale;

interface Params {
  current?: LimitOffer;
  /** The package that the customer has requested and that doesn't apply yet. */
  asked?: LimitOffer;
}

export default screen(
  ({ params }: ComponentParams<Params>) => params,
  ({ current, asked }, dashboard) => (
    <Review
      transactionName={nls.headers.deletion}
      submit={texts.confirm}
      rows={[
        { label: texts.currentLimit, value: current && offerText(current) },
        { label: texts.currentLimitDelete, value: asked && offerText(asked) },
      ]}
      onConfirm={async () => {
        // Must finish before the next screen opens, so that a failed deletion doesn't lead to the
        // success message.
        await deleteLimit();
        await dashboard.loadComponent("review-confirm-customerlimit", { msg: texts.deleteSuccessMessage });
        return undefined;
      }}
    />
  ),
);
