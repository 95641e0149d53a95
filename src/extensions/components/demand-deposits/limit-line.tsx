import { observer } from "mobx-react-lite";
import { format, withLabel } from "@/base-models/formatters";
import { localCurrency } from "@/base-models/money";
import { Rows } from "@/framework/elements/api/display/rows";
import { amountsBetween } from "@/framework/elements/api/fields/amount-input";
import { field } from "@/framework/elements/api/fields/field";
import { NumberField } from "@/framework/elements/api/fields/number-field";
import { SwitchField } from "@/framework/elements/api/fields/switch-field";
import { isRupee } from "@/resources/bank";
import { nls } from "./bank-cards.texts";

/** The limit for one use of a card, e.g. for cash withdrawals in other countries. */
export interface Channel {
  enabled: boolean;
  current: number;
  min?: number;
  max: number;
  /** The new limit in the form. Null if the field is empty. */
  limit: number | null;
}

export const cardAmount = (amount: number | undefined) => (amount === undefined ? undefined : { amount, currency: localCurrency() });

export const limitsNote = (min: number, max: number): string | undefined =>
  isRupee(localCurrency()) ? format(nls.limitsNote, { min, max }) : amountsBetween(localCurrency(), min, max);

/** Returns the limit to send: the new one or, if the field is empty or the use is switched off, the current one. */
export const limitOf = ({ enabled, limit, current }: Channel): number => (enabled ? limit : null) ?? current;

interface Props {
  label: string;
  channel: Channel;
  required?: boolean;
  /** True if the current and the maximum limit are also shown while the use is switched off. */
  toldWhenOff?: boolean;
}

/** Switches one use of a card on or off, and sets its limit. */
export const LimitLine = observer(({ label, channel, required, toldWhenOff }: Props) => {
  const { enabled, current, min, max } = channel;
  const note = min !== undefined && limitsNote(min, max);
  return (
    <div>
      <SwitchField label={label} {...field(channel, "enabled")} />
      {(enabled || toldWhenOff) && (
        <Rows
          rows={[
            { label: nls.currentLimit, value: cardAmount(current) },
            { label: nls.maximumLimit, value: cardAmount(max) },
          ]}
        />
      )}
      {enabled && (
        <NumberField
          label={withLabel(nls.newLimit, label)}
          required={required && nls.limitError}
          min={min}
          max={max}
          tooManyDecimals={nls.invalidLimitInput}
          help={note}
          outside={note}
          {...field(channel, "limit")}
        />
      )}
    </div>
  );
});
