import { screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { choose, enter, open, press } from "@/test/open";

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
