/*
 * Shows a link that opens a window with the interest rates of a deposit product. The screen passes
 * its parameters on to `ViewRates`, which keeps whether the window is open and puts `Rates` into
 * it. `Rates` fetches the steps, and `rangesOf` turns them into the rows of the table.
 */
import { Anchor } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { format } from "@/base-models/formatters";
import { showMessages } from "@/base-models/messages";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { Modal } from "@/framework/elements/api/display/modal";
import { Table } from "@/framework/elements/api/display/table";
import { tenureText } from "@/framework/elements/api/fields/tenure";
import { type ComponentParams, screen } from "@/framework/screen";
import { type DepositProduct, type DepositRateStep, fetchDepositRates } from "@/records/deposits";
import { nls } from "./texts";

const texts = nls.openTermDeposit;

/** Returns the rate of each step, with its range of tenures up to the next step. */
const rangesOf = (steps: readonly DepositRateStep[]) =>
  steps.map((step, at) => {
    // The steps have to be in ascending order of tenure, as each range ends where the next entry
    // begins. Steps at 6 and 12 months give two rows: from 6 to less than 12 months, and 12 months
    // and above.
    const next = steps[at + 1];
    const range = next
      ? format(texts.range, { from: tenureText(step), to: tenureText(next) })
      : format(texts.above, { value: tenureText(step) });
    return { range, rate: format(texts.percent, { percent: step.rate }) };
  });

/**
 * Mounted only while the window is open, so no rates are read before the customer asks for them.
 */
const Rates = observer(({ productId, module }: DepositProduct) => {
  const rates = useReading(async () => rangesOf(await fetchDepositRates(productId, module)));
  return (
    <Table
      label={texts.slabs}
      rows={rates}
      columns={[
        { key: "range", label: texts.tenure },
        { key: "rate", label: texts.rate },
      ]}
    />
  );
});

interface Params {
  /**
   * Null as long as no product is chosen. The link then shows a message instead of the window.
   */
  product: DepositProduct | null;
}

function ViewRates({ product }: Params) {
  const [open, setOpen] = useState(false);
  return (
    <div>
      <Anchor component="button" type="button" onClick={() => (product ? setOpen(true) : showMessages(null, [texts.selectProduct]))}>
        {texts.viewInterestRates}
      </Anchor>
      {open && product && (
        <Modal title={texts.viewInterestRates} onClose={() => setOpen(false)}>
          <Rates {...product} />
        </Modal>
      )}
    </div>
  );
}

/** Shows the interest rates of the chosen product by tenure. */
export default screen(
  ({ params }: ComponentParams<Params>) => params,
  ({ product }) => <ViewRates product={product} />,
);
