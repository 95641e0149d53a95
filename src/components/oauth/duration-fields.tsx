/*
 * Edits a duration that its owner keeps as a string of seconds. The value is split into days and a
 * time, and a change to either part sends the new total to `onChange`. The time is required only
 * while the days are zero or empty.
 */
import { Group } from "@mantine/core";
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { format } from "@/base-models/formatters";
import { field } from "@/framework/elements/api/fields/field";
import { NumberField } from "@/framework/elements/api/fields/number-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { durationParts, isTime, secondsOf } from "./duration";
import { nls } from "./identity-domain.texts";

interface Props {
  label: string;
  value: () => string;
  onChange: (seconds: string) => void;
}

/** Fields for a duration in days, hours and minutes. */
export const DurationFields = observer(({ label, value, onChange }: Props) => {
  // The value is split only when the fields first appear, so a later change from outside doesn't
  // reach them.
  const [parts] = useState(() => observable(durationParts(value())));
  const changed = () => onChange(secondsOf(parts.days, parts.time));
  return (
    <Group grow align="start" wrap="nowrap">
      <NumberField label={format(nls.part, { label, part: nls.day })} max={3650} {...field(parts, "days", changed)} />
      <TextField
        label={format(nls.part, { label, part: nls.time })}
        required={!parts.days}
        rule={(time) => !isTime(time) && nls.invalidTime}
        {...field(parts, "time", changed)}
      />
    </Group>
  );
});
