/*
 * Checks how many modules `prefetch` loads at a time, depending on how long earlier files took.
 * The browser's measurements are replaced by given durations.
 */
import { afterEach, beforeEach, expect, it, vi } from "vitest";

beforeEach(() => vi.resetModules()); // each page starts its own measurements
afterEach(() => vi.restoreAllMocks());

/** Returns the order in which modules start loading (+) and have loaded (-). */
const stepsOf = async (times: number[], count: number) => {
  // Imported only here, after the modules were reset, so that no state of an earlier row remains.
  const { prefetch } = await import("./prefetch");
  const files = times.map((duration) => ({ duration }));
  vi.spyOn(performance, "getEntriesByType").mockReturnValue(files as PerformanceEntryList);
  vi.spyOn(performance, "clearResourceTimings").mockImplementation(() => {});
  let steps = "";
  const modules = Array.from({ length: count }, (_, index) => async () => {
    steps += "+";
    await Promise.resolve();
    steps += "-";
    // The first module fails in each row, which must neither stop the others nor reject
    // `prefetch`.
    if (index === 0) throw new Error("lost on the way");
  });
  await prefetch(modules);
  return steps;
};

// "+-+-++--" means two modules one after the other, then two together.
it.each([
  ["unmeasured", [], 4, "++++----"],
  ["fast", [20, 90], 4, "++++----"],
  ["average", [100, 300], 4, "+-+-++--"],
  ["average", [200], 1, "+-"],
  ["slow", [300], 3, "+-+-+-"],
])('with the network "%s" (%j ms per file), %i modules load as %s', async (_, times, count, steps) => {
  expect(await stepsOf(times, count)).toBe(steps);
});
