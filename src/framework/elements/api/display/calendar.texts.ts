/*
 * Names for the date picker's controls, which the calendar passes on as `ariaLabels`.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("date-picker", {
  monthLevelControl: "Month",
  yearLevelControl: "Year",
  nextMonth: "Next month",
  previousMonth: "Previous month",
  nextYear: "Next year",
  previousYear: "Previous year",
  nextDecade: "Next ten years",
  previousDecade: "Previous ten years",
});
