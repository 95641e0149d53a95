import { FocusTrap } from "@mantine/core";
import { DatePicker } from "@mantine/dates";
import dayjs from "dayjs";
import { locale } from "@/resources/bundle";
import { nls } from "@/resources/nls/form";

interface Props {
  value: string;
  /** The day that has the focus first. */
  start: string;
  min?: string;
  max?: string;
  onChange: (date: string) => void;
}

const names = (count: number, style: Intl.DateTimeFormatOptions, dateOf: (at: number) => Date) =>
  Array.from({ length: count }, (_, at) => dateOf(at).toLocaleDateString(locale(), style));
const month = (at: number) => new Date(2023, at, 1);
const weekday = (at: number) => new Date(2023, 0, at + 1); // a Sunday first

const short = names(7, { weekday: "short" }, weekday);

dayjs.locale(
  {
    name: "user",
    months: names(12, { month: "long" }, month),
    monthsShort: names(12, { month: "short" }, month),
    weekdays: names(7, { weekday: "long" }, weekday),
    weekdaysShort: short,
    weekdaysMin: short.some((name) => name.length > 4) ? names(7, { weekday: "narrow" }, weekday) : short, // Arabic shortens none
    ordinal: (day) => `${day}`,
    formats: {},
    relativeTime: {},
  },
  undefined,
  true,
);

/** A month to pick a day from, with any month and year at hand. */
export default function Calendar({ value, start, min, max, onChange }: Props) {
  return (
    <FocusTrap>
      <div>
        <DatePicker
          locale="user"
          value={value || null}
          onChange={(date) => date && onChange(date)}
          defaultDate={start}
          minDate={min}
          maxDate={max}
          withNativeLevelSelect
          weekendDays={[]}
          size="md"
          getDayProps={(date) => ({ "data-autofocus": date === start || undefined })}
          getDayAriaLabel={(date) => new Date(`${date}T00:00`).toLocaleDateString(locale(), { dateStyle: "full" })}
          ariaLabels={nls.date}
        />
      </div>
    </FocusTrap>
  );
}
