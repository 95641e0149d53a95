/*
 * Checks how `fetchIdentifier` behaves while the bank's list is held back. The clock is faked, and
 * an empty masked number shows that a call stopped waiting.
 */
import { afterEach, expect, test, vi } from "vitest";
import { bank, signIn } from "@/test/bank";
import { fetchIdentifier } from "./account-list";

afterEach(() => void vi.useRealTimers());

test("a page waits 15 seconds for the list of accounts, then no longer until it has arrived", async () => {
  signIn("maker");
  const nameOf = async () => (await fetchIdentifier("100300009001")).displayValue;
  const release = bank.hold("GET accounts");
  vi.useFakeTimers({ shouldAdvanceTime: true });
  const first = nameOf();
  await vi.advanceTimersByTimeAsync(14_000);
  expect(await Promise.race([first, "pending"])).toBe("pending");
  await vi.advanceTimersByTimeAsync(1000);
  expect(await first).toBe("");
  const second = nameOf();
  await vi.advanceTimersByTimeAsync(1);
  expect(await Promise.race([second, "pending"])).toBe("");

  release();
  await vi.waitFor(async () => expect(await nameOf()).toBe("xxxxxxxx9001"));
  vi.advanceTimersByTime(6000); // the shared response is forgotten
  const later = bank.hold("GET accounts");
  // The list's arrival reset `lateOn`, so this call may again wait 15 seconds. Without that, it
  // would give up at once and return an empty number, not last the 10 seconds until `later()`.
  const third = nameOf();
  await vi.advanceTimersByTimeAsync(10_000);
  later();
  expect(await third).toBe("xxxxxxxx9001");
});
