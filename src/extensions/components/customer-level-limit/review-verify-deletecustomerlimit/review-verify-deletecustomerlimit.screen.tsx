import { Review } from "@/framework/elements/api/forms/review";
import { type ComponentParams, screen } from "@/framework/screen";
import { deleteLimit, type LimitOffer, offerText } from "../customer-limit";
import { nls } from "../customer-limit.texts";

const texts = nls.customerLimitLocale;

export default screen(
  ({ params }: ComponentParams<{ current?: LimitOffer }>) => params,
  ({ current }, dashboard) => (
    <Review
      transactionName={nls.headers.deletion}
      submit={texts.confirm}
      rows={[{ label: texts.currentLimit, value: current && offerText(current) }]}
      onConfirm={async () => {
        await deleteLimit();
        await dashboard.loadComponent("review-confirm-customerlimit", { msg: texts.deleteSuccessMessage });
        return undefined;
      }}
    />
  ),
);
