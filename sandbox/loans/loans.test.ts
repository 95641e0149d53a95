/*
 * Follows loans through time by comparing their schedules before and after the bank moves on or a
 * repayment is booked. The bank is reset before each test, so days that passed and entries that
 * were booked don't carry over.
 */
import { beforeEach, expect, test } from "vitest";
import { createBank } from "../bank";
import { accounts } from "../data/accounts";
import { daysBetween } from "../data/dates";
import { book } from "../data/ledger";
import { today } from "../server/clock";
import { findOrRefuse } from "../server/records";

const bank = createBank();
beforeEach(() => bank.reset());

test("an instalment is debited on its due day, from the account that paid the previous one", async () => {
  const browser = bank.browser("retail");
  const read = async (address: string) => (await browser(`/pern/v1/accounts/${address}`)).json();
  const paid = async () => (await read("demandDeposit/100100004121")).demandDepositAccountDTO.currentBalance.amount;
  const schedule = () => read("loan/100150004151/schedule");
  const before = await schedule();
  const balance = await paid();
  const { dueDate } = before.items[before.installmentsPaid];
  // One day more than the distance, so that the due day itself is over.
  bank.moveOn(daysBetween(today(), dueDate) + 1);
  const after = await schedule();
  expect(after.installmentsPaid).toBe(before.installmentsPaid + 1);
  // A yearly 8.6 percent, divided by 100 and by twelve months.
  const interest = (before.outstanding.amount * 8.6) / 1200;
  expect(after.outstanding.amount).toBeCloseTo(before.outstanding.amount + interest - 31_500, 2);
  expect(after.items.reduce((sum: number, { principal }: { principal: { amount: number } }) => sum + principal.amount, 0)).toBeCloseTo(
    3_200_000,
    0,
  );
  // Other payments may leave the account in the meantime, so its balance may fall by more.
  expect(await paid()).toBeLessThanOrEqual(balance - 31_500);
});

test("after an early repayment, less interest is due, the schedule is shorter, and the next instalment is booked as planned", async () => {
  const browser = bank.browser("saver");
  const schedule = async () => (await browser("/pern/v1/accounts/loan/100450008230/schedule")).json();
  const before = await schedule();
  // Only entries described as "Installment" count as paid instalments, so the index of the next
  // one stays the same.
  book(findOrRefuse(accounts, "100450008230"), 100_000, "Repayment");
  const { items } = await schedule();
  const due = items[before.installmentsPaid];
  expect(due.interest.amount).toBeLessThan(before.items[before.installmentsPaid].interest.amount);
  expect(items.length).toBeLessThan(before.items.length);
  expect(items.at(-1).installment.amount).toBeGreaterThan(0);
  // Forty days are enough to pass the next monthly due day.
  bank.moveOn(40);
  expect((await schedule()).items[before.installmentsPaid]).toEqual({ ...due, unpaid: { ...due.unpaid, amount: 0 } });
});
