/*
 * Tests the demat screens as a customer uses them: each test opens a screen, presses and fills in
 * what is labelled on it, and checks the visible result. `rowsOf` turns a table, found by its
 * label, into arrays of cell texts, so expectations depend on the order of the columns.
 */
import { cleanup, screen, within } from "@testing-library/react";
import { expect, test } from "vitest";
import { beside, enter, open, press } from "@/test/open";

const rowsOf = async (table: string) => {
  // Waits for the table to appear, then drops its first row, which holds the column headings.
  const [, ...rows] = await within(await screen.findByRole("table", { name: table })).findAllByRole("row");
  return rows.map((row) =>
    within(row)
      .queryAllByRole("cell")
      .map(({ textContent }) => textContent?.replace(/\s/g, " ")),
  );
};

test("the balance inquiry separates available holdings from those still on paper, and leads to the security", async () => {
  await open("demat-balance-inquiry");
  const free = await rowsOf("Account Description: Free Balance");
  // The market value is the quantity times the rate: 100 × 212.40 = 21,240.00.
  expect(free[0]!.slice(0, 7)).toEqual(["1", "INE900A01011", "Tungabhadra Power Limited", "Equity", "100", "₹ 212.40", "₹ 21,240.00"]);
  expect((await rowsOf("Account Description: Pending DEMAT Balance"))[0]![4]).toBe("75");
  await press("INE900A01011");
  expect((await rowsOf("ISIN Details"))[0]!.slice(0, 3)).toEqual(["INE900A01011", "Tungabhadra Power Limited", "TBPOWER"]);
});

test("an account's transactions can be searched for one security or for all", async () => {
  await open("demat-transaction-query");
  await press("View");
  await screen.findByRole("table", { name: "INE900A01011 Free Balance" });
  // The results table and one nested table make two, so a third proves that the account has more
  // than one position.
  expect(screen.getAllByRole("table").length).toBeGreaterThan(2);
  // In lower case on purpose: `fetchDematLines` has to convert the ISIN to upper case before it is
  // sent.
  await enter("ISIN (Optional)", "ine900a01011");
  await press("View");
  // Both balances are the period's, not those of a single transaction.
  const [position] = await rowsOf("Transaction Details");
  // The balances agree with the two transactions below: 0 + 150 − 50 = 100.
  expect(position!.slice(0, 4)).toEqual(["INE900A01011", "Free Balance", "0", "100"]);
  expect((await rowsOf("INE900A01011 Free Balance")).map((cells) => cells.slice(2))).toEqual([
    ["Purchase on the market", "", "150"],
    ["Sale on the market", "50", ""],
  ]);
  expect(await screen.findByText("Rohan Verma")).toBeVisible();
});

test("the bill shows the charges and the amount that was debited", async () => {
  await open("demat-billing-details");
  expect([await beside("Transaction Charges"), await beside("Bill Amount Debited")]).toEqual(["₹ 45.00", "₹ 230.10"]);
});

test("a customer who has a demat account can't open a second one", async () => {
  await open("demat-account-opening");
  expect(await screen.findByText(/already having Demat Account/)).toBeVisible();
  expect(screen.queryByRole("button", { name: "apply For Demat" })).toBeNull();
  // Removes the first customer's screen, as queries on `screen` search the whole document and
  // would otherwise find its texts too.
  cleanup();
  await open("demat-account-opening", { as: "saver" });
  await press("apply For Demat");
  expect(await screen.findByRole("button", { name: "Continue" })).toBeVisible();
  expect(screen.getByText(/There is no active Demat Account associated/)).toBeVisible();
});
