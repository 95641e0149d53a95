/*
 * Checks periodFault against a table of periods, with today fixed at 2026-03-10 so that the limits
 * don't move.
 */
import { expect, test, vi } from "vitest";
import { configuration } from "@/base-models/constants/constants";
import { periodFault } from "./period";

vi.setSystemTime("2026-03-10");
configuration.currentServerDate = new Date("2026-03-10");

// The limits are inclusive: 2025-03-10 plus 1 year is 2026-03-10, which isn't before the end, so
// the period passes. One year after 2024-02-29 rolls over to 2025-03-01, which passes as well.
test.each([
  ["2025-03-10", "2026-03-10", 1, undefined],
  ["2025-03-09", "2026-03-10", 1, "Please select date range not exceeding 1 year"],
  ["2024-02-29", "2025-03-01", 1, undefined],
  ["2021-03-09", "2026-03-10", 5, "Please select date range not exceeding 5 years"],
  ["2026-02-02", "2026-02-01", 1, "From Date should fall before To Date"],
  ["2016-03-09", "2016-04-01", 1, "Please select the from date not exceeding 10 years from Current Date"],
  ["2021-03-09", "2021-04-01", 5, "Please select date range not exceeding 5 years from Current Date"],
] as const)("a period from %s to %s, with a maximum of %i years, has this error: %s", (fromDate, toDate, years, fault) =>
  expect(periodFault({ fromDate, toDate }, years)).toBe(fault),
);
