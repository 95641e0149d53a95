import { FocusTrap } from "@mantine/core";
import { DatePicker } from "@mantine/dates";
import dayjs from "dayjs";
import { bidi, calendarNames, formatDate } from "@/base-models/formatters";
import { nls } from "./calendar.texts";

interface Props {
  value: string;
  /** The day that has the focus first. */
  start: string;
  min?: string;
  max?: string;
  onChange: (date: string) => void;
}

const weekdays = calendarNames("weekdays");

dayjs.locale(
  {
    name: "user",
    months: calendarNames("months"),
    monthsShort: calendarNames("monthsShort"),
    weekdays,
    weekdaysShort: calendarNames("weekdaysShort"),
    weekdaysMin: calendarNames("weekdaysMin"),
    ordinal: (day) => `${day}`,
    formats: {},
    relativeTime: {},
  },
  undefined,
  true,
);

/** Names the list of years. The library gives it the same name as the list of months. */
const nameYears = (calendar: HTMLElement | null) =>
  calendar?.querySelector("[data-select=year]")?.setAttribute("aria-label", nls.yearLevelControl);

/** A calendar to pick a day from. The user can go directly to any month and year. */
export default function Calendar({ value, start, min, max, onChange }: Props) {
  return (
    <FocusTrap innerRef={nameYears}>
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
          getDayAriaLabel={(date) => bidi`${weekdays[new Date(`${date}T00:00`).getDay()]}, ${formatDate(date)}`}
          ariaLabels={nls}
        />
      </div>
    </FocusTrap>
  );
}
