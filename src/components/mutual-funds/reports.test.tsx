/*
 * Checks the report screens against the test bank, and the calculation of capital gains directly
 * against the sandbox data. The screen tests open a report, search and compare the cells that
 * `rowOf` returns. The last test needs no screen, but adds a movement to the shared `movements`.
 */
import { movements, unitsOf } from "@sandbox/wealth/data/movements";
import { figuresOn } from "@sandbox/wealth/data/portfolio";
import { capitalGainsOf } from "@sandbox/wealth/data/reports";
import { screen, within } from "@testing-library/react";
import { expect, test } from "vitest";
import { sumOf } from "@/base-models/money";
import { bank } from "@/test/bank";
import { choose, open, press } from "@/test/open";

/**
 * Waits for the results and returns the cell texts of the row that matches. The text has to occur
 * in exactly one row, because `findByRole` fails on several matches.
 */
const rowOf = async (text: string | RegExp) => {
  const table = within(await screen.findByRole("table", { name: "Search Results" }));
  const row = await table.findByRole("row", { name: new RegExp(text) });
  // Replaces each whitespace character by an ordinary space, so that amounts can be compared with
  // plain strings even if their format contains no-break spaces.
  return within(row)
    .getAllByRole("cell")
    .map(({ textContent }) => textContent?.replace(/\s/g, " "));
};

test("a report that is opened for an account searches by itself, and includes schemes that were sold completely", async () => {
  await open("capital-gain-reports", { params: { investmentAccount: { value: "100160004131", displayValue: "xxxxxxxx4131" } } });
  // No button is pressed before this: the row can appear only if the account in the parameters
  // started the search.
  const cells = await rowOf("300");
  expect(cells.slice(1, 6)).toEqual([expect.stringMatching(/^\d{4}-\d{4}$/), expect.any(String), "Monsoon Funds", "0", "300"]);
  expect(cells.slice(-2)).toEqual(["₹ 0.00", "₹ 1,215.00"]);
  await choose("Scheme Name", "Balanced");
  await choose("Capital Gain/Loss Type", "Short Term");
  await press("Search");
  expect(await screen.findByText("No data to display.")).toBeVisible();
  expect(bank.sent("GET accounts/investmentAccounts/100160004131/capitalGains")).toBeDefined();
});

test("the dividend report shows for how many units a dividend was paid", async () => {
  await open("dividend-reports");
  await choose("Investment Account", "4131");
  await press("Search");
  // The three values belong together: 500 units at ₹ 1.80 each make ₹ 900.00.
  expect((await rowOf("900")).slice(3, 6)).toEqual(["500", "₹ 900.00", "₹ 1.80"]);
});

test("a customer without an investment account can open one, and has nothing to search", async () => {
  await open("transaction-reports", { as: "careful" });
  expect(await screen.findByRole("button", { name: "Open an investment account" })).toBeVisible();
  // Checked after the button above has appeared, since the absence would prove nothing while the
  // screen is still loading.
  expect(screen.queryByRole("button", { name: "Search" })).toBeNull();
});

test("transactions can be searched by type", async () => {
  await open("transaction-reports");
  await choose("Investment Account", "4131");
  await choose("Transaction Type", "Redemption");
  await press("Search");
  expect((await rowOf("300")).slice(3, 6)).toEqual(["Redemption", "300", "₹ 9,393.00"]);
  expect(screen.queryByRole("row", { name: /Large Cap/ })).toBeNull();
});

test("the oldest units are sold first, and the report's gains match the account's", () => {
  // The sale has to be added before the gains are calculated. It stays in the shared array
  // afterwards, so a test placed below this one would see it too.
  const accountId = "100160004131";
  // 259.97 units were bought 400 days ago, and more of them before.
  movements.push(unitsOf(250, { accountId, schemeCode: "BNYLC", folioNumber: "5101001", type: "REDEEM" }));
  const sold = capitalGainsOf(accountId);
  expect(
    sumOf(
      sold.flatMap(({ shortTermGainLoss, longTermGainLoss }) => [shortTermGainLoss.amount, longTermGainLoss.amount]),
      "INR",
    ),
  ).toBeCloseTo(figuresOn([accountId]).realised, 1);
  // The sale takes units from two purchases, so it results in two lines. Both count as long term,
  // and together they make up the 250 units.
  const units = sold.filter(({ schemeCode }) => schemeCode === "BNYLC").map(({ totalUnitsLT }) => totalUnitsLT);
  expect(units).toHaveLength(2);
  expect(units[0]! + units[1]!).toBeCloseTo(250, 3);
});
