/*
 * Checks with fake timers that other calls can't push back the deadline of `whenAnswered`.
 */
import { expect, test, vi } from "vitest";
import { pending, whenAnswered } from "./pending";

test("a response that never arrives delays `whenAnswered` only briefly, even if other calls come and go", async () => {
  vi.useFakeTimers();
  pending(new Promise(() => {}));
  const went = vi.fn();
  whenAnswered().then(went);
  // The last check inside the loop is at 4 × 450 = 1800 ms, before the limit of 2000. The loop
  // ends at 2250, after it.
  for (let call = 0; call < 5; call++) {
    expect(went).not.toHaveBeenCalled();
    pending(Promise.resolve());
    await vi.advanceTimersByTimeAsync(450);
  }
  expect(went).toHaveBeenCalled();
  vi.useRealTimers();
});
