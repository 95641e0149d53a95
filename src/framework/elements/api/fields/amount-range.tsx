import { observer } from "mobx-react-lite";
import { AmountInput } from "./amount-input";
import { type BindingProps, fieldValue } from "./field-state";
import { nls } from "./range.texts";

interface Props {
  from: BindingProps<number | null>;
  to: BindingProps<number | null>;
  currency: string;
  required?: boolean;
}

/** Fields for the lowest and the highest amount. Zero is refused as the highest one: without a limit, the field stays empty. */
export const AmountRange = observer(({ from, to, currency, required }: Props) => (
  <>
    <AmountInput {...from} label={nls.fromAmount} currency={currency} required={required} min={0} />
    <AmountInput
      {...to}
      label={nls.toAmount}
      currency={currency}
      required={required}
      tooLow={nls.noGreatest}
      rule={(amount) => amount! < (fieldValue(from) ?? 0) && nls.amountsCrossed}
    />
  </>
));
