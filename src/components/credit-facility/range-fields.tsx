import { observer } from "mobx-react-lite";
import { withLabel } from "@/base-models/formatters";
import { FieldRow } from "@/framework/elements/api/display/field-row";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import type { BindingProps } from "@/framework/elements/api/fields/field-state";
import { nls } from "./collateral-overview.texts";

interface Props {
  label: string;
  currency: string;
  from: BindingProps<number | null>;
  to: BindingProps<number | null>;
}

const valid = (amount: number | null) => (amount ?? 0) < 0 && nls.invalidNumber;

/** Fields for a minimum and a maximum amount. Both are optional. */
export const RangeFields = observer(({ label, currency, from, to }: Props) => (
  <FieldRow>
    <AmountInput {...from} label={withLabel(label, nls.Min)} currency={currency} signed rule={valid} />
    <AmountInput {...to} label={withLabel(label, nls.Max)} currency={currency} signed rule={valid} />
  </FieldRow>
));

/** True if an amount lies between two others. A missing limit is ignored. */
export const isBetween = (amount: number, from: number | null, to: number | null): boolean =>
  (from == null || amount >= from) && (to == null || amount <= to);
