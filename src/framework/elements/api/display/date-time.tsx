import { formatDate } from "@/base-models/formatters";

/** A date as the user writes dates, with the time where there is one. */
export const DateTime = ({ date }: { date: string | number | Date }) => (
  <time>{formatDate(date, typeof date === "string" && date.length <= 10 ? "dateFormat" : "dateTimeFormat")}</time>
);
