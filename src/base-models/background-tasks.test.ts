/*
 * Drives the task queue by hand, first with fake timers, then with a stubbed idle callback that
 * collects the requested moments. The queue belongs to the module and outlives a test, so each
 * test has to empty it.
 */
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { enqueueTask } from "./background-tasks";

beforeEach(() => vi.useFakeTimers());
afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
  vi.useRealTimers();
});

it("runs tasks in order, after the current code has finished, and continues if one fails", () => {
  const failure = vi.spyOn(console, "error").mockImplementation(() => {});
  const done: string[] = [];
  enqueueTask(() => {
    throw new Error("no");
  });
  enqueueTask((name: string) => done.push(name), "first");
  // The inner task joins the end of the queue while it's being worked off, so it runs after
  // "second".
  enqueueTask(() => enqueueTask(() => done.push("third")));
  enqueueTask(() => done.push("second"));
  expect(done).toEqual([]);
  vi.runAllTimers();
  expect(done).toEqual(["first", "second", "third"]);
  expect(failure).toHaveBeenCalledOnce();
});

it("leaves tasks that don't fit into an idle moment to the next one", () => {
  const moments: IdleRequestCallback[] = [];
  vi.stubGlobal("requestIdleCallback", (moment: IdleRequestCallback) => moments.push(moment));
  const done: number[] = [];
  for (const task of [1, 2, 3]) enqueueTask(() => done.push(task));
  expect(moments).toHaveLength(1);
  // Time is left only until the first task is done, so the other two need a new moment.
  moments[0]!({ didTimeout: false, timeRemaining: () => (done.length < 1 ? 10 : 0) });
  expect(done).toEqual([1]);
  // After a timeout, the rest runs although no time remains.
  moments[1]!({ didTimeout: true, timeRemaining: () => 0 });
  expect(done).toEqual([1, 2, 3]);
  expect(moments).toHaveLength(2);
});
