/*
 * Checks what a deletion reports when its response is lost. Reading the record then decides: if
 * it's gone, the deletion succeeded, and if that stays unclear, the caller learns that it may have
 * been done.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { baseService } from "@/base-models/service-base";
import { bank, loseAnswer, signIn } from "@/test/bank";

const payee = "payments/payeeGroup/700/payees/domestic/7002";
/**
 * Turns success and failure alike into a value, so that the tests can compare either.
 */
const remove = (url = payee) =>
  baseService.remove({ url }).then(
    ({ getResponseStatus }) => getResponseStatus(),
    ({ message, mayBeDone }) => ({ message, mayBeDone }),
  );
const unreachable = { message: "The bank can't be reached. Please check your connection.", mayBeDone: true };

beforeEach(() => signIn("retail"));

test("a deletion succeeds if its response is lost but the record is gone", async () => {
  loseAnswer(`DELETE ${payee}`);
  expect(await remove()).toBe(200);
  expect(await remove(), "the record is already gone").toMatchObject({ message: "This beneficiary isn't one of yours." });
});

test("if the record can't be read after a lost response either, the next deletion finds that it's gone", async () => {
  loseAnswer(`DELETE ${payee}`);
  bank.fail(`GET ${payee}`);
  expect(await remove()).toEqual(unreachable);
  // The record was already gone, but unlike in the test above, the earlier deletion was still
  // unsettled, so this counts as its success.
  expect(await remove()).toBe(200);
});

test("after a lost response, a deletion fails if the record still exists or if only a gateway says that it doesn't", async () => {
  const { fetch } = globalThis;
  // The first round reads the record that still exists, the second gets a 404 without the bank's
  // own form.
  for (const read of [fetch, async () => Response.json({ message: "no route" }, { status: 404 })]) {
    vi.stubGlobal("fetch", async (address: string, init?: RequestInit) => {
      if (!address.includes(payee)) return fetch(address, init);
      if (init?.method === "DELETE") throw new TypeError("Failed to fetch");
      return read(address, init);
    });
    expect(await remove()).toEqual(unreachable);
  }
  vi.stubGlobal("fetch", fetch);
  expect(await remove()).toBe(200);
  // The stub threw before passing on its deletions, so only the last one arrived.
  expect(bank.calls.filter(({ address }) => address === `DELETE ${payee}`)).toHaveLength(1);
});
