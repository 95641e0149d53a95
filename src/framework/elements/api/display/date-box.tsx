import { dayOf, parseDate } from "@/base-models/dates";
import { calendarNames } from "@/base-models/formatters";
import { locale } from "@/resources/bundle";
import styles from "./date-box.module.css";

interface Props {
  /** Anything that the platform reads as a date. */
  date: string | number | Date;
  showTimeStamp?: boolean;
}

/** Shows a date like a sheet of a calendar. Shows nothing if the date isn't valid. */
export function DateBox({ date, showTimeStamp }: Props) {
  const day = typeof date === "string" ? parseDate(date) : new Date(date);
  if (Number.isNaN(day.getTime())) return null;
  return (
    <time className={styles.leaf} dateTime={dayOf(day)}>
      <span className={styles.day}>{`${day.getDate()}`.padStart(2, "0")}</span>
      <span>{calendarNames("monthsShort")[day.getMonth()]}</span>
      <span>{day.getFullYear()}</span>
      {showTimeStamp && <span className={styles.time}>{day.toLocaleTimeString(locale(), { numberingSystem: "latn" })}</span>}
    </time>
  );
}
