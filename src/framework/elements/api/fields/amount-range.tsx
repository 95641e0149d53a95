import { observer } from "mobx-react-lite";
import { nls } from "@/resources/nls/form";
import { AmountInput } from "./amount-input";
import { type Bound, currentOf } from "./field-state";

interface Props {
  from: Bound<number | null>;
  to: Bound<number | null>;
  currency: string;
  required?: boolean;
}

/** The least and the greatest amount. */
export const AmountRange = observer(({ from, to, currency, required }: Props) => (
  <>
    <AmountInput {...from} label={nls.range.fromAmount} currency={currency} required={required} min={0} />
    <AmountInput
      {...to}
      label={nls.range.toAmount}
      currency={currency}
      required={required}
      min={0}
      rule={(amount) => amount! < (currentOf(from) ?? 0) && nls.range.amountsCrossed}
    />
  </>
));
