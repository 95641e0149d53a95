import { expect, it } from "vitest";
import { configuration } from "@/base-models/constants/constants";
import { getDate } from "./dates";

const minutesBehindUTC = new Date(2026, 2, 31).getTimezoneOffset();

it.each([
  ["the device's time without an offset", 0, new Date(2026, 2, 31, 23, 30), "2026-03-31", 23],
  ["the time where the bank is", minutesBehindUTC - 60, new Date(2026, 2, 31, 23, 30), "2026-04-01", 0],
  ["the time where the bank is, further west", minutesBehindUTC + 60, new Date(2026, 2, 31, 0, 30), "2026-03-30", 23],
])("gives %s", (_, timezoneOffset, currentServerDate, day, hour) => {
  Object.assign(configuration, { timezoneOffset, currentServerDate });
  expect(getDate("ISO_DATE")).toBe(day);
  expect(getDate("DATE_TIME").getHours()).toBe(hour);
  expect(getDate()).toEqual(new Date(`${day}T00:00`));
  expect(getDate()).not.toBe(getDate());
});

it("is the device's day until the bank has answered", () => {
  Object.assign(configuration, { timezoneOffset: 0, currentServerDate: new Date(0) });
  expect(getDate()).toEqual(new Date(new Date().setHours(0, 0, 0, 0)));
});
