/*
 * Tests goals and spends against the sample data, partly through requests to a bank and partly by
 * calling the data functions directly. The tests change shared goals, accounts and ledger entries
 * in place, so each begins with a reset. For spends the order matters: an entry has to be booked
 * before takeIn can turn it into a spend.
 */
import { beforeEach, expect, test } from "vitest";
import { createBank } from "../bank";
import { accounts } from "../data/accounts";
import { inr } from "../data/amounts";
import { day } from "../data/dates";
import { book, ledger } from "../data/ledger";
import { users } from "../data/users";
import { moveOn, today } from "../server/clock";
import { findOrRefuse } from "../server/records";
import { reset } from "../server/state";
import { contributionTo, goalProducts, rateOfGoal } from "./data/goal-products";
import { balanceOf, goals } from "./data/goals";
import { recategorise, spendsOf, split, summaryOf, takeIn } from "./data/spends";

const bank = createBank();
// Without this, a goal closed or an entry booked by one test would still be there in the next.
beforeEach(reset);

/**
 * Functions and not constants, so that each test looks its records up after the reset.
 */
const asha = () => findOrRefuse(users, "retail", "userName");
const savings = () => accounts.find(({ id }) => id.value === "100100004121")!;

test("the interest rate depends on amount and term, and a contribution takes interest into account", () => {
  const saver = findOrRefuse(goalProducts, "GL01", "productId");
  // Covers the steps of the rate: a seventh month lifts it from 4.5 to 5, and a single unit above
  // 100,000 over a longer term brings it to 6.
  expect([
    rateOfGoal(saver, 100_000, 6),
    rateOfGoal(saver, 100_000, 7),
    rateOfGoal(saver, 100_001, 24),
    rateOfGoal(saver, 2_000_000, 99),
  ]).toEqual([4.5, 5, 6, 6.5]);
  // The target is 100,000 in a year at 5 per cent, and 10,000 are already saved.
  expect(contributionTo(100_000, 10_000, 12, "Monthly", 5)).toBe(7288.01);
  // A target that is already reached needs no contribution, whatever the interest.
  expect(contributionTo(10_000, 10_000, 12, "Monthly", 5)).toBe(0);
});

test("a standing instruction pays into a goal each month, and the goal is paid out at its end", async () => {
  const car = goals[0]!;
  expect(balanceOf(car)).toBe(145_000);
  // Moves the start back to the opening day and the end to 40 days ahead, so that going on by 41
  // days passes the whole run of the goal.
  car.payinDetails!.startDate = car.openingDate;
  car.tenure.date = day(40).slice(0, 10);
  moveOn(41);
  // The answer isn't read; the checks below look at the stored goal and the ledger.
  await bank.browser("retail")("/pern/v1/me");
  expect(car).toMatchObject({ status: "CLOSED", payinDetails: null });
  expect(balanceOf(car)).toBe(0);
  // The goal pays back its savings with interest, and all that the standing instruction has added.
  const paidOut = ledger.findLast(({ key, transactionType }) => key.accountId === savings().id.value && transactionType === "C")!;
  // Only a lower bound, as interest and the added contributions come on top of the 145,000.
  expect(paidOut.amount.amount).toBeGreaterThan(145_000);
});

test("transfers between own accounts don't count as spends", async () => {
  const [from, to] = [savings(), findOrRefuse(accounts, "A4122")];
  const transfer = { debitAccountId: from.id, creditAccountId: to.id, amount: inr(777), remarks: "" };
  const call = bank.caller("retail");
  const { paymentId } = (await call("POST payments/transfers/self", transfer)).body;
  // The first call only sets the transfer up and returns its id; this one confirms it.
  expect((await call(`PATCH payments/transfers/self/${paymentId}`)).status).toBe(200);
  // A transfer makes two entries, one for each account, both with a positive amount.
  expect(ledger.slice(-2).map(({ amount }) => amount.amount)).toEqual([777, 777]);
  takeIn(asha());
  expect(spendsOf(asha()).map(({ transactionAmount }) => transactionAmount.amount)).not.toContain(777);
});

test("each recurring spend of a sample customer has a category, except transfers", () => {
  takeIn(asha());
  const uncategorized = spendsOf(asha()).filter(({ categoryId }) => !categoryId);
  expect(uncategorized.map(({ transactionDescription }) => transactionDescription).filter((text) => !text?.includes("transfer"))).toEqual(
    [],
  );
});

test("a spend, or each part of it, counts in the category that the customer chooses", () => {
  const user = asha();
  book(savings(), -1000, "Groceries");
  const period = { from: today(), to: today() };
  // The sample data may already have spends in this category today, so the sums are checked
  // relative to this figure. A category without any has no row, hence the 0.
  const before = summaryOf(user, period).find(({ categoryId }) => categoryId === "SC01")?.totalSpent ?? 0;
  takeIn(user);
  const [spend] = spendsOf(user);
  const sums = () => Object.fromEntries(summaryOf(user, period).map((row) => [row.categoryName, row.totalSpent]));
  expect(sums().Food).toBe(before + 1000);

  const part = (amount: number, categoryId?: string) => ({ categoryId, transactionAmount: { amount, currency: "INR" } });
  // The parts make 999.99 and not 1000, so the split is refused.
  expect(() => split(user, spend!.transactionReferenceId, [part(600, "SC01"), part(399.99, "UC01")])).toThrow("add up");
  split(user, spend!.transactionReferenceId, [part(600, "SC01"), part(400, "UC01")]);
  expect(sums()).toMatchObject({ Food: before + 600, Gifts: 400 });

  const [, gift] = spendsOf(user)[0]!.splitTransactions!;
  // With a split id only that part moves: the 400 go from Gifts to Education and the 600 stay in
  // Food.
  recategorise(user, spend!.transactionReferenceId, { categoryId: "SC04" }, gift!.splitId);
  expect(sums()).toMatchObject({ Food: before + 600, Education: 400 });
  // A category that has lost its last spend disappears from the summary and isn't shown with 0.
  expect(sums().Gifts).toBeUndefined();
});
