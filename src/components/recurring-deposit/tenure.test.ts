/*
 * Checks how terms are written and which years and months are offered for given limits, including
 * missing ones.
 */
import { expect, test, vi } from "vitest";
import { boundText, formatTenure, monthOptions, yearOptions } from "./tenure";

test.each([
  [{ months: 6 }, "6 Months", "0 Year, 6 Months"],
  [{ months: 120 }, "10 Years", "10 Years, 0 Month"],
  [{ months: 18 }, "1 Year, 6 Months", "1 Year, 6 Months"],
  [{}, "", "0 Year, 0 Month"],
])("%j is formatted as a limit and as a term", (tenure, bound, whole) => {
  expect([boundText(tenure), formatTenure(tenure)]).toEqual([bound, whole]);
});

test.each([
  ["fr", "0 an, 6 mois"],
  ["hi", "0 वर्ष, 6 महीने"],
])("a term without whole years is translated, too: %s", async (language, term) => {
  sessionStorage.setItem("user-locale", language);
  // The copy of `./tenure` imported at the top has already been evaluated. After the reset, the
  // imports below load it anew, with the language set above.
  vi.resetModules();
  await (await import("@/resources/bundle")).translate("recurring-deposit");
  expect((await import("./tenure")).formatTenure({ months: 6 })).toBe(term);
  sessionStorage.clear();
});

test("only terms within a product's limits can be chosen", () => {
  const [min, max] = [{ months: 6 }, { months: 120 }];
  expect(yearOptions(min, max).map(({ value }) => value)).toEqual([0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10]);
  // Without whole years, the months start at the minimum of 6.
  expect(monthOptions(0, min, max).map(({ value }) => value)).toEqual([6, 7, 8, 9, 10, 11]);
  // Three years are 36 months, so the limits become -30 and 84, which are cut to 0 and 11.
  expect(monthOptions(3, min, max)).toHaveLength(12);
  expect(monthOptions(10, min, max)).toEqual([{ value: 0, label: "0 Month" }]);
  expect(yearOptions({ years: 1 }, max)[0]!.value).toBe(1);
  expect(
    yearOptions({}, {}).map(({ value }) => value),
    "five years can be chosen if there are no limits",
  ).toContain(5);
  // The default minimum of one month excludes a term of 0 years and 0 months.
  expect(monthOptions(0, {}, {}).map(({ value }) => value)).toEqual([1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11]);
});
