/*
 * Checks the two ways of adding months against fixed dates: `later` lets surplus days spill over,
 * `inMonths` and `months` stop at the month's end.
 */
import { expect, test } from "vitest";
import { inMonths, later, months, monthsBetween } from "./dates";

test("days beyond a month's end carry over into the next month", () => {
  expect(later("2024-01-31", { months: 1 })).toBe("2024-03-02");
  expect(later("2025-01-31", { months: 1 })).toBe("2025-03-03");
  // November 2026 plus 3 months is February 2027; day 20 + 15 = 35 runs 7 days past its 28.
  expect(later("2025-11-20", { years: 1, months: "3", days: 15 })).toBe("2027-03-07");
  expect(monthsBetween("2025-01-15", "2026-02-20")).toEqual({ months: 13, days: 5 });
});

test("a monthly date falls on the last day of a month that is too short for it", () => {
  expect([0, 1, 2, 13].map((months) => inMonths("2027-01-31T08:00", months))).toEqual([
    "2027-01-31",
    "2027-02-28",
    "2027-03-31",
    "2028-02-29",
  ]);
  // 30 February spills into March, so the day before 1 March is taken.
  expect([1, 2].map((ago) => months(-ago, new Date("2027-03-30T08:00Z")))).toEqual([
    "2027-02-28T08:00:00.000Z",
    "2027-01-30T08:00:00.000Z",
  ]);
});
