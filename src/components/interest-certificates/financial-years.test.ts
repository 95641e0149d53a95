/*
 * Checks the change of years on 1 April: 31 March still belongs to the old year, and a day later
 * the oldest year drops out.
 */
import { expect, test } from "vitest";
import { financialYears } from "./financial-years";

test.each([
  ["2025-01-07", ["2022-2023", "2023-2024", "2024-2025"], "2024-04-01", "2025-1-7"],
  ["2025-03-31", ["2022-2023", "2023-2024", "2024-2025"], "2024-04-01", "2025-3-31"],
  ["2025-04-01", ["2023-2024", "2024-2025", "2025-2026"], "2025-04-01", "2025-4-1"],
])("on %s, the financial years are %s", (today, labels, fromDate, toDate) => {
  const years = financialYears(today);
  expect(years.map(({ label }) => label)).toEqual(labels);
  expect(years.at(-1)).toMatchObject({ fromDate, toDate });
  // An earlier year ends in full on 31 March.
  expect(years[0]!.toDate).toBe(`${Number(years[0]!.value) + 1}-03-31`);
});
