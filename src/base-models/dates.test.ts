/*
 * Checks that a moment falls on the same day in all date functions, whatever the device's time
 * zone, and that months of different lengths are added correctly. The cases set the bank's offset
 * and clock in the shared `configuration`, which the functions read at each call.
 */
import { afterEach, expect, it, vi } from "vitest";
import { configuration } from "@/base-models/constants/constants";
import { addDays, addMonths, dayOf, daysUntil, getDate, isWithin, localDateTime } from "./dates";
import { formatDate } from "./formatters";

// A leftover offset would shift the next test, which expects the device's own time.
afterEach(() => {
  vi.unstubAllEnvs();
  configuration.timezoneOffset = undefined;
});

/**
 * Minutes behind UTC, as `getTimezoneOffset` counts them, so zones east of it are negative.
 */
const [kolkata, utc] = [-330, 0];
const evening = "2026-12-25T19:00:00.000Z"; // half past midnight in Kolkata, two in the afternoon in New York

it.each([
  // An offset of 0 is a time zone like any other. Only without an offset is the device's used.
  ["Asia/Kolkata", kolkata, "2026-12-26", 0],
  ["America/New_York", kolkata, "2026-12-26", 0],
  ["Asia/Kolkata", utc, "2026-12-25", 19],
  ["Pacific/Auckland", utc, "2026-12-25", 19],
  ["Asia/Kolkata", undefined, "2026-12-26", 0],
  ["America/New_York", undefined, "2026-12-25", 14],
])("on a device in %s, a moment is on the same day everywhere if the bank's offset is %s", (zone, timezoneOffset, day, hour) => {
  // In New York, 19:00 UTC is 14:00 local. With Kolkata's offset, 300 + 330 minutes are added,
  // which gives 00:30 on the 26th.
  vi.stubEnv("TZ", zone);
  Object.assign(configuration, { timezoneOffset, currentServerDate: new Date(evening) });
  expect(getDate("ISO_DATE")).toBe(day);
  expect(getDate("DATE_TIME").getHours()).toBe(hour);
  expect(getDate()).toEqual(new Date(`${day}T00:00`));
  expect(dayOf(evening)).toBe(day);
  expect(formatDate(evening, "datesFormat")).toBe(day);
  expect(daysUntil(evening)).toBe(0);
  expect(isWithin(evening, day, day)).toBe(true);
  expect(addDays(evening)).toBe(day === "2026-12-26" ? "2026-12-27" : "2026-12-26");
  // Without a time zone, a text is in the bank's own time already.
  for (const own of [day, `${day}T00:00:00`, `${day}T23:59:59.999`])
    expect([dayOf(own), formatDate(own, "datesFormat")]).toEqual([day, day]);
});

it("today is the device's day until the bank has responded", () => {
  vi.setSystemTime("2026-03-31T12:00");
  // A time of 0 counts as no answer yet, so `getDate` falls back to `Date.now()`, which is mocked
  // here.
  configuration.currentServerDate = new Date(0);
  expect(getDate("ISO_DATE")).toBe("2026-03-31");
  vi.useRealTimers();
});

it("a day is sent as the start of that day, and a moment as the bank returned it", () => {
  expect([localDateTime("2026-12-26"), localDateTime(evening)]).toEqual(["2026-12-26T00:00:00", evening]);
});

// The day is capped at the target month's last: November 30 plus 3 months gives min(30, 29) in
// February 2028, a leap year.
it.each([
  ["2027-05-31", -3, "2027-02-28"],
  ["2027-05-31", -1, "2027-04-30"],
  ["2028-02-29", -12, "2027-02-28"],
  ["2027-11-30", 3, "2028-02-29"],
  ["2027-01-15", -13, "2025-12-15"],
])("%s plus %i months is %s", (date, months, day) => expect(addMonths(date, months)).toBe(day));
