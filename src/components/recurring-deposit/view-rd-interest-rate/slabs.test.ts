/*
 * Checks that each rate runs up to the start of the next one, and that the last is open-ended.
 */
import { expect, test } from "vitest";
import { slabRows } from "./slabs";

/**
 * Parts that are zero are skipped when a step's start is formatted.
 */
const none = { days: 0, months: 0, years: 0 };

test.each([
  [[], [["0 Day & Above", "0%"]]],
  [
    [
      { ...none, months: 6, rate: 5.5 },
      { ...none, months: 12, rate: 6 },
    ],
    [
      ["0 Day to 6 Months", "0%"],
      ["6 Months to 12 Months", "5.5%"],
      ["12 Months & Above", "6%"],
    ],
  ],
])("the rates %j are listed with the terms for which they apply", (steps, rows) => {
  expect(slabRows(steps).map(({ range, rate }) => [range, rate])).toEqual(rows);
});
