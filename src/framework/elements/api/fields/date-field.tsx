import { ActionIcon, Loader, Popover, TextInput } from "@mantine/core";
import { IconCalendar } from "@tabler/icons-react";
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { useRef, useState } from "react";
import { dayOf, getDate } from "@/base-models/dates";
import { format, formatDate } from "@/base-models/formatters";
import { outsideLimits } from "@/base-models/validations/limits";
import { lazyComponent } from "@/framework/component";
import { nls } from "@/resources/nls/form";
import styles from "./date-field.module.css";
import { readDate } from "./date-text";
import type { FieldProps } from "./field-state";
import { useField } from "./use-field";

export interface DateFieldProps extends FieldProps<string> {
  min?: string | Date;
  max?: string | Date;
  /**
   * The date that an empty field gives as an example, and at which its calendar opens. Today by default. If it's outside the limits, the
   * nearest possible date is used.
   */
  usual?: string;
  /** Shown in an empty field instead of an example date. */
  placeholder?: string;
}

const Calendar = lazyComponent(() => import("../display/calendar"), <Loader size="sm" />);
const texts = { outside: nls.date.outside, below: nls.date.early, above: nls.date.late };

/**
 * A date, typed or picked from a calendar. The value has the form `2020-03-05`. If the bank's record also contains a time, the value stays
 * as it is until the user enters another day; `rule` receives only the date.
 */
export const DateField = observer((props: DateFieldProps) => {
  const min = props.min ? dayOf(props.min) : undefined;
  const max = props.max ? dayOf(props.max) : undefined;
  const preferred = props.usual ?? getDate("ISO_DATE");
  const usual = max && max < preferred ? max : min && min > preferred ? min : preferred;
  /** The text that is being typed. Null once the user has left the field, unless the text isn't a date. */
  const [entry] = useState(() => observable.box<string | null>(null));
  const [open, setOpen] = useState(false);
  const input = useRef<HTMLInputElement>(null);
  const typed = entry.get();
  const rule = props.rule && ((date: string) => props.rule!(dayOf(date)));
  const { value, change, control } = useField<string>(
    { ...props, rule },
    {
      entry: () => entry.get()?.trim() && !readDate(entry.get()!) && nls.date.invalid,
      rule: (date) => outsideLimits(dayOf(date), min, max, texts, (limit) => formatDate(limit)),
    },
  );
  const day = value ? dayOf(value) : "";

  const enter = (date: string) => {
    if (date !== day) change(date);
  };
  const type = (text: string, ended = false) => {
    entry.set(text);
    enter(readDate(text, ended) ?? "");
  };
  const leave = () => {
    if (typed !== null) type(typed, true);
    if (!typed?.trim() || readDate(typed, true)) entry.set(null);
  };
  const pick = (date: string) => {
    entry.set(null);
    enter(date);
    setOpen(false);
    input.current?.focus();
  };

  /**
   * If the calendar opens above the field, it must not cover the field's label. The library accepts a function as `offset`, though its
   * types don't say so.
   */
  const offsetFromLabel = ({ placement }: { placement: string }) =>
    8 + (placement.startsWith("top") ? (input.current?.labels?.[0]?.offsetHeight ?? 0) : 0);

  return (
    <TextInput
      {...control}
      ref={input}
      autoComplete="off"
      placeholder={props.placeholder ?? format(nls.date.example, { date: formatDate(usual) })}
      value={typed ?? formatDate(day)}
      onChange={(event) => type(event.currentTarget.value)}
      onKeyDown={(event) => event.key === "Enter" && leave()}
      onBlur={() => {
        leave();
        control.onBlur();
      }}
      rightSectionPointerEvents="all"
      rightSection={
        !(props.disabled || props.readOnly) && (
          <Popover opened={open} onChange={setOpen} position="bottom-end" shadow="md" offset={offsetFromLabel as unknown as number}>
            <Popover.Target>
              <ActionIcon variant="subtle" color="gray" size="lg" aria-label={nls.date.choose} onClick={() => setOpen(!open)}>
                <IconCalendar size={20} />
              </ActionIcon>
            </Popover.Target>
            <Popover.Dropdown className={styles.calendar}>
              <Calendar value={day} start={day || usual} min={min} max={max} onChange={pick} />
            </Popover.Dropdown>
          </Popover>
        )
      }
    />
  );
});
