/*
 * Reads 2500 records from simulated banks that page differently, and checks that none is lost or
 * doubled. The records must differ, because equal ones count as already seen.
 */
import { expect, test } from "vitest";
import { fetchAllPages } from "./fetch-all-pages";

const records = Array.from({ length: 2500 }, (_, at) => ({ at }));

// With 400 at once, the offset grows by what arrived, not by the limit of 1000. A bank that
// ignores pages repeats itself, and the second answer ends the reading.
test.each([
  { bank: "returns as many records as requested", answer: (limit: number, offset: number) => records.slice(offset, offset + limit) },
  { bank: "returns at most 400 records at once", answer: (_: number, offset: number) => records.slice(offset, offset + 400) },
  { bank: "ignores pages", answer: () => records },
])("a list is read completely if the bank $bank", async ({ answer }) => {
  expect(await fetchAllPages(async ({ limit, offset }) => answer(limit, offset))).toEqual(records);
});

test("a list is read only up to the page that has enough", async () => {
  const asked: number[] = [];
  const found = await fetchAllPages(
    async ({ limit }, number) => {
      asked.push(number);
      return records.slice((number - 1) * limit, number * limit);
    },
    (page) => page.at(-1)!.at > 1200,
  );
  // The second page ends at 1999, beyond 1200, so it's kept whole and no third is requested.
  expect([asked, found.length]).toEqual([[1, 2], 2000]);
});
