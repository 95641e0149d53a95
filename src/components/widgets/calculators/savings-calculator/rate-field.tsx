/*
 * Lets the user type an interest rate or change it in steps of 0.25, with both ways writing to the
 * same `input.interestRate` of the caller.
 */
import { ActionIcon } from "@mantine/core";
import { IconMinus, IconPlus } from "@tabler/icons-react";
import { observer } from "mobx-react-lite";
import { field } from "@/framework/elements/api/fields/field";
import { NumberField } from "@/framework/elements/api/fields/number-field";
import styles from "./rate-field.module.css";
import { nls } from "./texts";

const { savingsCalculator: labels } = nls;

const step = 0.25;
/**
 * The upper limit in percent, shared by the field's validation and the buttons.
 */
const most = 25;

interface Props {
  input: { interestRate: number | null };
  onChange: () => void;
}

/** A field for a yearly interest rate, with buttons to raise and lower it. */
export const RateField = observer(({ input, onChange }: Props) => {
  const move = (by: number) => () => {
    // An empty field counts as 0, so the first step up gives 0.25. Results stay within the limits:
    // 24.9 goes up to 25, and 0.1 goes down to 0.
    input.interestRate = Math.min(most, Math.max(0, (input.interestRate ?? 0) + by));
    // The buttons bypass the field, so they have to report the change themselves.
    onChange();
  };
  return (
    <div className={styles.rate}>
      <NumberField
        label={labels.interest}
        required={labels.interestError}
        precision={2}
        min={0}
        max={most}
        unit="%"
        {...field(input, "interestRate", onChange)}
      />
      <ActionIcon size={42} variant="default" aria-label={labels.reduce} title={labels.reduceTitle} onClick={move(-step)}>
        <IconMinus size={18} />
      </ActionIcon>
      <ActionIcon size={42} variant="default" aria-label={labels.increase} title={labels.increaseTitle} onClick={move(step)}>
        <IconPlus size={18} />
      </ActionIcon>
    </div>
  );
});
