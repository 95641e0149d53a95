import { bundle } from "@/resources/bundle";

/** How dates and times are written: two letters for two digits, three for a short name. */
export const nls = bundle("formats", {
  dateFormat: "dd MMM yyyy",
  dateMonthFormat: "dd MMM",
  dateTimeStampFormat: "dd MMM yyyy hh:mm:ss a",
  dateTimehhmmFormat: "dd MMM yyyy hh:mm a",
  timeFormat: "h:mm a",
  monthYearFormat: "MMM yyyy",
  dateTimeFormat: "dd MMM yyyy hh:mm a",
  timeStampFormat: "hh:mm:ss",
  khajanedateFormat: "dd-MM-yyyy",
  epiTimeStampFormat: "dd-MM-yyyy hh:mm:ss a",
  epiHeaderTimeStampFormat: "dd-MM-yyyy HH:mm:ss",
  merchantTxnFormat: "yyyyMMddHHmmss",
  datesFormat: "yyyy-MM-dd",
});

/** Separators within a line, e.g. between an account's name and its type, or between a label and its value. */
export const { comma, colon } = bundle("marks", { comma: ", ", colon: ": " });

/** The names of months and days, since some browsers don't know them in all languages. */
export const calendar = bundle("calendar", {
  months: "January February March April May June July August September October November December",
  monthsShort: "Jan Feb Mar Apr May Jun Jul Aug Sep Oct Nov Dec",
  /**
   * Other short names of the months that users of this language may type: all twelve, and more sets after a comma. A name of two words is
   * joined by "_".
   */
  monthsElsewhere: "Jan Febr March April May June July Aug Sept Oct Nov Dec",
  weekdays: "Sunday Monday Tuesday Wednesday Thursday Friday Saturday",
  weekdaysShort: "Sun Mon Tue Wed Thu Fri Sat",
  /** The weekdays above the columns of a calendar. */
  weekdaysMin: "Sun Mon Tue Wed Thu Fri Sat",
});
