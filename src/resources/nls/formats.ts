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

/** They stand between the parts of a line, such as an account's name and its kind, or what something is called and what it is. */
export const { comma, colon } = bundle("marks", { comma: ", ", colon: ": " });

/** Not every browser knows these in all languages. */
export const calendar = bundle("calendar", {
  months: "January February March April May June July August September October November December",
  monthsShort: "Jan Feb Mar Apr May Jun Jul Aug Sep Oct Nov Dec",
  /** What others call them who write the language: all twelve, and again after a comma. A name of two words is joined by "_". */
  monthsElsewhere: "Jan Febr March April May June July Aug Sept Oct Nov Dec",
  weekdays: "Sunday Monday Tuesday Wednesday Thursday Friday Saturday",
  weekdaysShort: "Sun Mon Tue Wed Thu Fri Sat",
  /** Above the columns of a month. */
  weekdaysMin: "Sun Mon Tue Wed Thu Fri Sat",
});
