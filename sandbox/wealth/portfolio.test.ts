/*
 * Checks the figures calculated from investment movements, and what carrying out an order does to
 * them. The first tests pass handmade movements to the calculations or compare totals of the
 * sandbox's own accounts. The last two call `carryOut` and then look at the bank account, the
 * holding, the order and the first message. Since orders change shared records in place, the state
 * is reset before each test.
 */
import { beforeEach, expect, test } from "vitest";
import { accounts } from "../data/accounts";
import { inr } from "../data/amounts";
import { messages } from "../data/mails";
import { findOrRefuse } from "../server/records";
import { reset } from "../server/state";
import { carryOut, type Order, orders } from "./data/orders";
import { holdingsOf, position, rateOfReturn, summaryOf } from "./data/portfolio";

const line = (type: "PURCHASE" | "REDEEM" | "DIVIDEND" | "REINVESTMENT", date: string, units: number, amount: number) => ({
  accountId: "1",
  folioNumber: "1",
  schemeCode: "BNYLC",
  date,
  type,
  units,
  amount,
});

beforeEach(reset);

// The 200 units cost 24,000, so 120 each. Redeeming 50 takes 6000 off the cost and realises 7500 -
// 6000 = 1500. The gain is 38,000 - 18,000 + 1500 = 21,500, so it leaves out the 300 paid out,
// while the reinvested 250 shows only through the value of the two added units.
test("redeemed units cost the average of all units, and reinvested dividends cost nothing", () => {
  const lines = [
    line("PURCHASE", "2020-01-01", 100, 10_000),
    line("PURCHASE", "2020-02-01", 100, 14_000),
    line("REDEEM", "2020-03-01", 50, 7500),
    line("DIVIDEND", "2020-04-01", 0, 300),
    line("REINVESTMENT", "2020-05-01", 2, 250),
  ];
  expect(position(lines)).toMatchObject({
    units: 152,
    value: 38_000,
    cost: 18_000,
    realised: 1500,
    paidOut: 300,
    reinvested: 250,
    gain: 21_500,
  });
});

// 12,100 is 10,000 raised by 10 percent twice. The leap day in 2020 makes the period slightly
// longer than two years, hence 9.99 and not 10.
test.each([
  ["without annualising it within the first year", "2020-07-01", 10_500, 5],
  ["per year after that", "2022-01-01", 12_100, 9.99], // 731 days
])("a rate of return is calculated %s", (_, date, value, rate) => {
  expect(rateOfReturn([line("PURCHASE", "2020-01-01", 1, 10_000)], value, date)).toBe(rate);
});

test("an account's figures are the totals of its holdings, and dollars are converted to rupees", () => {
  expect(summaryOf(["100160004131"])).toMatchObject({
    marketValue: inr(179_849.63),
    amountInvested: { amount: 167_000 },
    realizedGainLoss: { amount: 2480 },
    noOfSips: 1,
  });
  // 70,396 rupees, and 1,844.26 dollars at 83.20.
  expect(summaryOf(["100160008162"]).marketValue.amount).toBe(223_838.43);
  // The shares are fractions that needn't add up exactly in floating point, so the sum is compared
  // to ten decimal places.
  const shares = summaryOf(["100160004131", "100160004132"]).schemeCategories.map(({ percentAllocation }) => percentAllocation);
  expect(shares.reduce((sum, share) => sum + share, 0)).toBeCloseTo(100, 10);
});

test("an instalment debits the account and adds units, and is skipped if there isn't enough money", () => {
  const plan = findOrRefuse(orders, "WM10000001", "instructionRefId");
  const payer = findOrRefuse(accounts, "A4122");
  // `carryOut` changes this same account object, so the balance has to be noted beforehand.
  const before = payer.currentBalance.amount;
  const units = () => holdingsOf(["100160004131"]).find(({ folioNumber }) => folioNumber === "5102002")!.investmentSummary.currentUnits;

  carryOut(plan);
  expect([payer.currentBalance.amount, units()]).toEqual([before - 1000, 276.843]);

  // One less than the instalment of 1000. The available balance decides whether there is enough
  // money, and the current balance shows whether anything was debited.
  payer.availableBalance.amount = 999;
  carryOut(plan);
  expect([payer.currentBalance.amount, units()]).toEqual([before - 1000, 276.843]);
  // A skipped instalment leaves the plan running: it stays accepted and only notes the reason.
  expect(plan).toMatchObject({ done: 12, status: "ACCEPTED", failureReason: "The account's balance is too low." });
  expect(messages[0]!.messageBody).toMatch(/^Your order for .* was not carried out\. The account's balance is too low\.$/);
});

test("a redemption plan ends when the folio has too few units left", () => {
  const sold: Partial<Order> = {
    transactionTypeCode: "REDEEM",
    switchIn: undefined,
    bankAccountId: "A4122",
    units: 300,
    frequency: "MONTHLY",
    installments: 6,
  };
  // The changes are spread last so that they win, and the undefined `switchIn` removes the one of
  // the copied order. The status is set on this copy, so the test has to read it here and not in
  // `orders`.
  const order = { ...findOrRefuse(orders, "WM10000002", "instructionRefId"), ...sold };
  carryOut(order);
  carryOut(order);
  expect(order.status).toBe("PROCESSED");
  expect(messages[0]!.messageBody).toContain("The plan ends after the installments made so far.");
});
