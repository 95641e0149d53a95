/*
 * Runs reads on simulated time to check when a slow one is given up and what remains of it. One
 * test holds back a failing response until the wait is over, the other lets three lists arrive in
 * turn. The fake timers must be in place before a read starts, since its deadline is a
 * `setTimeout`.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { messages } from "@/base-models/messages";
import { baseService } from "@/base-models/service-base";
import { signIn } from "@/test/bank";
import { answerWith, failure } from "@/test/calls";
import { reading, readLists } from "./reading";
import { forConfirmation, unlessLate } from "./unless-late";

const never = new Promise<never>(() => {});

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test.each([
  { name: "an optional read", seconds: 15, read: (call: () => Promise<unknown>) => unlessLate(call) },
  { name: "an optional read for a confirmation", seconds: 3, read: forConfirmation },
])("$name is given up after $seconds seconds, and shows no message if it fails later", async ({ seconds, read }) => {
  signIn("retail");
  let refuse = () => {};
  answerWith(() => new Promise((resolve) => (refuse = () => resolve(new Response("", { status: 500 })))));
  let call = never as Promise<unknown>;
  // The optional read turns a failure into undefined, so the request's own promise is kept to
  // await its failure below.
  const found = read(() => (call = baseService.fetch({ url: "accounts/demandDeposit" })));
  // Checks 100 ms before and after the deadline: at 14.9 and 15.1 seconds, or 2.9 and 3.1.
  await vi.advanceTimersByTimeAsync(seconds * 1000 - 100);
  expect(await Promise.race([found, "pending"])).toBe("pending");
  await vi.advanceTimersByTimeAsync(200);
  expect(await found).toBeUndefined();
  refuse();
  await failure(call);
  expect(messages).toHaveLength(0);
});

test("lists that come more than 15 seconds after the first one are missing until they arrive", async () => {
  const after = (seconds: number, one: string) => new Promise<string[]>((resolve) => setTimeout(resolve, seconds * 1000, [one]));
  const found = reading(() => readLists([after(10, "slow"), after(24, "soon"), after(32, "late")]));
  found.read();
  // The first list arrives at 10 seconds, so the deadline is 25: "soon" makes it at 24, "late" at
  // 32 doesn't.
  await vi.advanceTimersByTimeAsync(24_900);
  expect(found).toMatchObject({ busy: true, value: undefined });
  await vi.advanceTimersByTimeAsync(200);
  expect(found).toMatchObject({ busy: false, failed: true, partial: true, late: true, value: ["slow", "soon"] });
  await vi.advanceTimersByTimeAsync(7000);
  expect(found).toMatchObject({ failed: false, partial: false, late: false, value: ["slow", "soon", "late"] });
});
