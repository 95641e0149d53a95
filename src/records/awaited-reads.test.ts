/*
 * Checks that reads which depend on several responses wait for the slowest one. Each case runs its
 * read twice as the same user, first undisturbed, then with one response held back for a minute of
 * fake time, and both results have to be equal.
 */
import { keyOf } from "@sandbox/data/cards";
import { afterEach, expect, test, vi } from "vitest";
import { cardList } from "@/components/creditcard/credit-card";
import { fetchRelations } from "@/components/payments/biller-relations";
import { bank, signIn } from "@/test/bank";
import { fetchCreditCards } from "./credit-cards";
import { fetchKnownDeposit } from "./deposits";
import { fetchTradeCustomers } from "./trade-parties";

// Runs after failed cases too, so fake timers can't leak into the next one.
afterEach(() => void vi.useRealTimers());

test.each([
  [
    "credit cards have their debts",
    "retail",
    `accounts/cards/credit/${keyOf("5100000000004121")}/limit`,
    async () => cardList().parser(await fetchCreditCards()),
  ],
  ["billers can be paid", "retail", "registeredBillers", fetchRelations],
  [
    "a deposit has its payouts",
    "saver",
    "accounts/deposit/100430008210/payOutInstructions",
    async () => (await fetchKnownDeposit("100430008210")).payouts!.map(({ type }) => type),
  ],
  ["linked companies can be chosen", "maker", "me/party/relations", fetchTradeCustomers],
])("%s even if one of the bank's responses takes a minute", async (_, user, held, read) => {
  signIn(user);
  const whole = await read();
  signIn(user);
  vi.useFakeTimers();
  const release = bank.hold(`GET ${held}`);
  // Not awaited yet, as the held response is only released below.
  const found = read();
  // Lets timers of up to a minute fire while the response is still missing.
  await vi.advanceTimersByTimeAsync(60_000);
  release();
  expect(await found).toEqual(whole);
});
