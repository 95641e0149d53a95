/*
 * Checks on fake time when usage events reach an adapter that writes each call and its event names
 * into `handed`, which both tests compare with the expected entries.
 */
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { configuration } from "@/base-models/constants/constants";
import { type UsageEvent, usageAnalytics } from "./usage-analytics";

const names = (events: UsageEvent[]) => events.map(({ event }) => event).join("");
const handed: string[] = [];
const adapter = {
  flush: (events: UsageEvent[]) => void handed.push(`flush ${names(events)}`),
  async pushAggregatedData(events: UsageEvent[]) {
    handed.push(`push ${names(events)}`);
    // The collector swallows this rejection and doesn't hand the events over again.
    throw new Error("nobody there");
  },
};
const add = (to: ReturnType<typeof usageAnalytics>, events: string) => {
  for (const event of events) to.addEvent({ event });
};

beforeEach(() => {
  vi.useFakeTimers();
  handed.length = 0;
  // Must be set before `usageAnalytics` is called, which reads the switch just once.
  configuration.qumaAnalytics.enabled = true;
});
afterEach(() => {
  configuration.qumaAnalytics.enabled = false;
  vi.useRealTimers();
});

it("passes on each event once: in groups, after some time, or when the page is left", async () => {
  const analytics = usageAnalytics(adapter);
  add(analytics, "abcdefg");
  await vi.advanceTimersByTimeAsync(2000);
  add(analytics, "h");
  await vi.advanceTimersByTimeAsync(1_200_000);
  // The interval has already flushed `h`, so the list is empty and this adds no entry, not even a
  // lone `UNLOAD`.
  dispatchEvent(new Event("pagehide"));
  add(analytics, "i");
  dispatchEvent(new Event("pagehide"));
  expect(handed).toEqual(["push abcdefg", "flush h", "flush iUNLOAD"]);
});

it("does nothing while it's switched off", async () => {
  configuration.qumaAnalytics.enabled = false;
  add(usageAnalytics(adapter), "abcdef");
  await vi.advanceTimersByTimeAsync(1_200_000);
  expect(handed).toEqual([]);
});
