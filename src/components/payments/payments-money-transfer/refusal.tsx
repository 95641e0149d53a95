import { Alert, Button } from "@mantine/core";
import { observer } from "mobx-react-lite";
import type { Reading } from "@/base-models/calls/reading";
import type { AvailableLimits } from "@/records/payments";
import type { When } from "./schedule";
import { nls } from "./texts";

interface Props {
  limits: Pick<Reading<AvailableLimits>, "value">;
  /** Where it can be paid on another day. */
  entered?: Pick<When, "when">;
}

/** What isn't possible today may be on another day. */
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

/** Says at once, before anything else is filled in, that this can't be paid today. */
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
