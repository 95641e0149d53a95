import { Alert, Button } from "@mantine/core";
import { observer } from "mobx-react-lite";
import type { Reading } from "@/base-models/calls/reading";
import type { AvailableLimits } from "@/records/payments";
import type { When } from "./schedule";
import { nls } from "./texts";

interface Props {
  limits: Pick<Reading<AvailableLimits>, "value">;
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

/** Says as early as possible that nothing can be paid today, because the user has made too many payments or the beneficiary is new. */
export const Refusal = observer(({ limits, entered }: Props) => {
  const { amountRange, maxCount } = limits.value ?? {};
  if (entered && entered.when !== "now") return null;
  const text = maxCount === 0 ? nls.countSpent : amountRange?.maxTransaction.amount === 0 ? nls.newPayee : "";
  return (
    text && (
      <Alert color="yellow" role="status">
        <div>{text}</div>
        {entered && <PayLater entered={entered} />}
      </Alert>
    )
  );
});
