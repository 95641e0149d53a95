import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { messages } from "@/base-models/messages";
import { baseService } from "@/base-models/service-base";
import { signIn } from "@/test/bank";
import { answerWith, failure } from "@/test/calls";
import { reading, readLists } from "./reading";
import { unlessLate } from "./unless-late";

const never = new Promise<never>(() => {});

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test("an optional read is given up after three seconds, and shows no message if it fails later", async () => {
  signIn("retail");
  let refuse = () => {};
  answerWith(() => new Promise((resolve) => (refuse = () => resolve(new Response("", { status: 500 })))));
  let read = never as Promise<unknown>;
  const found = unlessLate(() => (read = baseService.fetch({ url: "accounts/demandDeposit" })), "none");
  await vi.advanceTimersByTimeAsync(2900);
  expect(await Promise.race([found, "pending"])).toBe("pending");
  await vi.advanceTimersByTimeAsync(200);
  expect(await found).toBe("none");
  refuse();
  await failure(read);
  expect(messages).toHaveLength(0);
});

test("lists that come more than three seconds after the first one are missing until they arrive", async () => {
  const after = (seconds: number, one: string) => new Promise<string[]>((resolve) => setTimeout(resolve, seconds * 1000, [one]));
  const found = reading(() => readLists([after(10, "slow"), after(12, "soon"), after(20, "late")]));
  found.read();
  await vi.advanceTimersByTimeAsync(12_900);
  expect(found).toMatchObject({ busy: true, value: undefined });
  await vi.advanceTimersByTimeAsync(200);
  expect(found).toMatchObject({ busy: false, failed: true, partial: true, value: ["slow", "soon"] });
  await vi.advanceTimersByTimeAsync(7000);
  expect(found).toMatchObject({ failed: false, partial: false, value: ["slow", "soon", "late"] });
});
