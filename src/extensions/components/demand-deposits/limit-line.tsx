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

/** One way to use a card, at home or abroad. */
export interface Channel {
  enabled: boolean;
  current: number;
  min?: number;
  max: number;
  /** What the customer wants. */
  limit: number | null;
}

export const cardAmount = (amount: number | undefined) => (amount === undefined ? undefined : { amount, currency: localCurrency() });

export const limitsNote = (min: number, max: number): string | undefined =>
  isRupee(localCurrency()) ? format(nls.limitsNote, { min, max }) : amountsBetween(localCurrency(), min, max);

/** What is sent as the limit. One that was typed before its way was switched off isn't meant any more. */
export const limitOf = ({ enabled, limit, current }: Channel): number => (enabled ? limit : null) ?? current;

interface Props {
  label: string;
  channel: Channel;
  required?: boolean;
  /** Tells the limits of a way that is switched off, too. */
  toldWhenOff?: boolean;
}

/** Switches a way to use a card, and sets its limit. */
export const LimitLine = observer(({ label, channel, required, toldWhenOff }: Props) => {
  const { enabled, current, min, max } = channel;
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
          help={min !== undefined && limitsNote(min, max)}
          {...field(channel, "limit")}
        />
      )}
    </div>
  );
});
