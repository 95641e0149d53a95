import { screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { choose, enter, open, press } from "@/test/open";
import { visit } from "@/test/visit";

test("a foreign amount is converted, and its result goes with another currency", async () => {
  await open("forex-calculator");
  await choose("From", "USD");
  await enter("Amount", "100");
  await press("Convert");
  expect(await screen.findByText("₹ 8,320.00")).toBeVisible();
  expect(screen.getByText("@ 1 USD = 83.2 INR")).toBeVisible();
  expect(bank.sent("POST calculators/foreignExchange")).toEqual([
    { sellCurrency: { currency: "INR", amount: null }, buyCurrency: { currency: "USD", amount: 100 } },
  ]);
  await choose("From", "EUR");
  expect(screen.queryByText("₹ 8,320.00")).toBeNull();
});

test("a visitor learns what a deposit brings, within the product's terms", async () => {
  await visit("widgets/calculators", "td-calculator");
  await enter("Amount", "100000");
  await enter("Years", "11");
  await enter("@Interest", "6");
  await press("Calculate");
  expect(bank.sent("POST calculators/deposit/maturity")).toEqual([]);
  await enter("Years", "1");
  await press("Calculate");
  expect(await screen.findByText("Total Returns")).toBeVisible();
  expect(screen.getByText("₹ 1,06,136.36")).toBeVisible();
  expect(bank.sent("POST calculators/deposit/maturity")).toEqual([
    { initialDepositAmount: { amount: 100_000, currency: "INR" }, interestRate: 6, tenure: { year: 1, month: 0, day: 0 } },
  ]);
});
