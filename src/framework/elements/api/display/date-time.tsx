import { formatDate } from "@/base-models/formatters";

/** Shows a date in the user's format, with the time if there is one. */
export const DateTime = ({ date }: { date: string | number | Date }) => (
  <time>{formatDate(date, typeof date === "string" && date.length <= 10 ? "dateFormat" : "dateTimeFormat")}</time>
);
