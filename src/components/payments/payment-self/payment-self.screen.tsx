import { type ComponentParams, screen } from "@/framework/screen";
import { type MoneyTransfer, openReview } from "../payments-money-transfer/money-transfer";

type Transfer = Pick<MoneyTransfer, "stageTwo" | "transferOn" | "paymentId" | "todayId">;

/** Opens the review of a transfer between own accounts. It shows nothing itself. */
export default screen(
  ({ rootModel, dashboard }: ComponentParams<object, Transfer>) => ({
    opened() {
      if (rootModel.stageTwo) openReview(rootModel, "review-payment-self", dashboard);
    },
  }),
  () => null,
);
