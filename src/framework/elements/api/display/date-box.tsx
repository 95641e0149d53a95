import { locale } from "@/resources/bundle";
import styles from "./date-box.module.css";

interface Props {
  /** Anything that the platform reads as a date. */
  date: string | number | Date;
  showTimeStamp?: boolean;
}

/** A date as a leaf of a calendar. */
export function DateBox({ date, showTimeStamp }: Props) {
  const shown = new Date(typeof date === "string" && date.length === 10 ? `${date}T00:00` : date); // a day alone is that day everywhere
  if (Number.isNaN(shown.getTime())) return null;
  return (
    <time className={styles.leaf} dateTime={shown.toISOString()}>
      <span className={styles.day}>{`${shown.getDate()}`.padStart(2, "0")}</span>
      <span>{shown.toLocaleDateString(locale(), { month: "short" })}</span>
      <span>{shown.getFullYear()}</span>
      {showTimeStamp && <span className={styles.time}>{shown.toLocaleTimeString(locale())}</span>}
    </time>
  );
}
