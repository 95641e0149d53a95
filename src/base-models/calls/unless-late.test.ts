import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { messages } from "@/base-models/messages";
import { baseService } from "@/base-models/service-base";
import { signIn } from "@/test/bank";
import { answerWith, failure } from "@/test/calls";
import { Partly, readLists } from "./reading";
import { unlessLate } from "./unless-late";

const never = new Promise<never>(() => {});

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test("a minor read is given up after three seconds, and says nothing if it fails later", async () => {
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

test("lists that come more than three seconds after the first one count as failed", async () => {
  const slow = new Promise<string[]>((resolve) => setTimeout(resolve, 10_000, ["slow"]));
  const soon = new Promise<string[]>((resolve) => setTimeout(resolve, 12_000, ["soon"]));
  const found = readLists([slow, soon, never]);
  await vi.advanceTimersByTimeAsync(15_100);
  expect(await found).toEqual(new Partly(["slow", "soon"]));
});
