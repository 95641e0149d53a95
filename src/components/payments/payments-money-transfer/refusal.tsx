import { Alert, Button } from "@mantine/core";
import { observer } from "mobx-react-lite";
import type { Reading } from "@/base-models/calls/reading";
import type { AvailableLimits } from "@/records/payments";
import { nls as limitTexts } from "@/resources/nls/available-limits";
import type { When } from "./schedule";
import { nls } from "./texts";

interface Props {
  limits: Pick<Reading<AvailableLimits, [taskCode: string, payeeId?: string]>, "value" | "args">;
  /** The form's schedule, if the payment can be made on another day. */
  entered?: Pick<When, "when">;
}

/** Moves a payment to a later day. For a repeated transfer, it only removes the additional payment for today. */
export const PayLater = ({ entered }: { entered: Pick<When, "when"> & Partial<When> }) => (
  <Button
    mt="xs"
    size="xs"
    variant="default"
    onClick={() => {
      if (entered.when === "repeat") entered.transfertoday = false;
      else entered.when = "later";
    }}
  >
    {nls.payLater}
  </Button>
);

/** Says as early as possible that nothing can be paid today, because a limit has been reached or the beneficiary is new. */
export const Refusal = observer(({ limits, entered }: Props) => {
  const { amountRange, maxCount } = limits.value ?? {};
  if (entered && entered.when !== "now") return null;
  const [, payeeId] = limits.args ?? [];
  const amountSpent = payeeId ? limitTexts.spentOrNew : limitTexts.amountSpent;
  const text = maxCount === 0 ? limitTexts.countSpent : amountRange?.maxTransaction.amount === 0 ? amountSpent : "";
  return (
    text && (
      <Alert color="yellow" role="status">
        <div>{text}</div>
        {entered && <PayLater entered={entered} />}
      </Alert>
    )
  );
});
