/*
 * Checks an account's page of holdings by opening it against the test bank, and the plain
 * functions behind its chart, risk scale, filter and gains by calling them directly. The page
 * tests act as a user would, then read figures and table rows back as text. Steps within a page
 * test build on each other: a ticked box or a chosen category stays in force for what follows. The
 * expected amounts are those of the test bank's records, so a change to these records must be
 * matched here.
 */
import { inr } from "@sandbox/data/amounts";
import { screen, waitFor, within } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import type { FundHolding } from "@/records/mutual-funds";
import { bank } from "@/test/bank";
import { beside, choose, open, openTab, press, tick } from "@/test/open";
import { slicesOf } from "../asset-distribution";
import { riskScale } from "../risk-gauge";
import { filtered } from "./holding-list";
import { gainOf } from "./summaries";

/** Replaces the non-breaking spaces in amounts. */
const plain = (text: string | null | undefined) => text?.replace(/\s/g, " ");

/**
 * Returns the cells' texts of each row whose name matches `scheme`, in the order of the table. The
 * scheme is used as a pattern and may match a part of the name, so "Total" finds the "Sub Total"
 * rows too. It waits for the table and then for a first matching row, and fails if none turns up.
 */
const cellsOf = async (summary: string, scheme: string) => {
  const table = within(await screen.findByRole("table", { name: summary }));
  const rows = await table.findAllByRole("row", { name: new RegExp(scheme) });
  return rows.map((row) =>
    within(row)
      .getAllByRole("cell")
      .map(({ textContent }) => plain(textContent)),
  );
};

test("an account's page shows its figures, its risk profile and its holdings, with totals by category", async () => {
  await open("investment-details-dashboard");
  // The dotted path leads to the element's `data-up` attribute. Data attributes are strings, hence
  // "true" and not the boolean.
  expect(await screen.findByText("₹ 147.07*")).toHaveProperty("dataset.up", "true");
  expect(await beside("Current Value")).toBe("₹ 1,79,849.63");
  expect(await beside("Profit/Loss")).toBe("₹ 12,849.63 ₹ 147.07*");
  expect(await beside("Rate of Return(%)")).toBe("6.79 0.05% *");
  expect(await screen.findByText("Corporate Bond 40%")).toBeVisible();

  // The same scheme under two folio numbers.
  const [first, second] = await cellsOf("Portfolio Summary", "Large Cap");
  // Cells 2 to 7 are the current price, average price, amount invested, market value, gain and
  // rate of return. The gain is 80,873 - 65,000 = 15,873.
  expect(first!.slice(2, 8)).toEqual(["₹ 250.00", expect.stringMatching(/^₹ /), "₹ 65,000.00", "₹ 80,873.00", "₹ 15,873.00", "13.00"]);
  // The two subtotals add up to the last row: 1,07,000 + 60,000 = 1,67,000 invested, and 12,175.91
  // + 673.72 = 12,849.63 gained. That row must also agree with the page's Current Value and
  // Profit/Loss above.
  expect((await cellsOf("Portfolio Summary", "Total")).map((cells) => cells.slice(0, 8))).toEqual([
    ["Sub Total", "", "", "", "₹ 1,07,000.00", "₹ 1,19,175.91", "₹ 12,175.91", ""],
    ["Sub Total", "", "", "", "₹ 60,000.00", "₹ 60,673.72", "₹ 673.72", ""],
    ["Total", "", "", "", "₹ 1,67,000.00", "₹ 1,79,849.63", "₹ 12,849.63", ""],
  ]);
  // The second folio keeps a row and an invested amount of its own, so holdings of one scheme must
  // not be merged.
  expect(second![4]).toBe("₹ 12,000.00");
  expect(await screen.findAllByText("Sell")).toHaveLength(1);
  expect(screen.queryByText("Monsoon Balanced Fund - Growth")).toBeNull();

  // The scheme that was absent a moment ago must now appear, which shows that the list is read
  // again with redeemed holdings included.
  await tick("Include Redeemed Schemes");
  expect((await cellsOf("Portfolio Summary", "Balanced"))[0]![6]).toBe("₹ 2,480.00");
  expect(bank.sent("GET accounts/investmentAccounts/100160004131/holdings?historic=true")).toBeDefined();

  // With a single category left, the subtotals are expected to go.
  await choose("Select Category", "Mid Cap");
  expect((await cellsOf("Portfolio Summary", "Mid Cap"))[0]![6]).toBe("-₹ 4,391.84");
  expect(screen.queryByText("Sub Total")).toBeNull();

  // Cell 0 is the scheme's name, so the slice runs from the instalment amount to the market value.
  // The dates are only checked to be texts.
  await openTab("Recurring");
  expect((await cellsOf("Recurring", "Corporate Bond"))[0]!.slice(1, 7)).toEqual([
    "₹ 1,000.00",
    expect.any(String),
    expect.any(String),
    "Weekly",
    "42",
    "₹ 10,073.72",
  ]);
});

test("an account's page also works if the bank returns only the basic figures", async () => {
  await open("investment-details-dashboard");
  // Waits for the first account's figures before `fetch` is replaced, so that only what is read
  // afterwards is cut down.
  expect(await screen.findByText("₹ 147.07*")).toBeVisible();
  // Keeps the `fetch` in use until now. The replacement calls it, and would call itself without
  // end if it looked up the global one.
  const { fetch } = globalThis;
  vi.stubGlobal("fetch", async (...call: Parameters<typeof fetch>) => {
    const answer = await fetch(...call);
    // Only addresses that end in "/summary" are cut down; other answers pass through untouched.
    if (!/\/summary$/.test(String(call[0]))) return answer;
    const { schemeCategories, marketValue, amountInvested, profLossChange, irrChange } = (await answer.json()).investmentSummaryDTO;
    return Response.json({ investmentSummaryDTO: { schemeCategories, marketValue, amountInvested, profLossChange, irrChange } });
  });
  await choose("Investment Account", "4132");
  // Retries, as the page may still show the former account's figures just after the choice.
  await waitFor(async () => expect(await beside("SIPs")).toBe("-"));
  expect(await beside("Rate of Return(%)")).toMatch(/^-/);
  expect(await beside("Profit/Loss")).toMatch(/^-?₹ [\d,]+\.\d\d/);
});

test("the first account's figures are shown, even if the accounts could only be read at the second attempt", async () => {
  // Must come before the page is opened, so that the first reading of the accounts is the one that
  // fails.
  bank.fail("GET accounts/investmentAccounts");
  await open("investment-details-dashboard");
  await press("Try again");
  expect(await screen.findByText("₹ 147.07*")).toBeVisible();
});

test("a customer without an investment account is invited to open one", async () => {
  await open("investment-details-dashboard", { as: "careful" });
  expect(await screen.findByRole("button", { name: "Open an investment account" })).toBeVisible();
});

test("the risk profiles divide the scale equally, in the order of their priorities", () => {
  // The priorities are shuffled, so the test fails unless they are sorted. Five profiles share a
  // scale of 100, which puts the thresholds 20 apart, the last one at 100.
  const categories = [3, 1, 5, 2, 4].map((priority) => ({ riskProfileCategory: `P${priority}`, priority, riskProfileAllocations: [] }));
  expect(riskScale(categories)).toEqual([20, 40, 60, 80, 100].map((threshold, at) => ({ name: `P${at + 1}`, threshold })));
});

test("subcategories replace their category in the chart, even if their list is empty", () => {
  // Equity gives way to Large Cap. Debt vanishes with its 50, because its list is there but empty,
  // whereas Hybrid has no list and stands for itself.
  const kinds = [{ subCategoryDesc: "Large Cap", percentAllocation: 30 }];
  expect(
    slicesOf([
      { fundCategoryDesc: "Equity", percentAllocation: 30, subCategories: kinds },
      { fundCategoryDesc: "Debt", percentAllocation: 50, subCategories: [] },
      { fundCategoryDesc: "Hybrid", percentAllocation: 20 },
    ]),
  ).toEqual([
    { name: "Large Cap", value: 30 },
    { name: "Hybrid", value: 20 },
  ]);
});

/**
 * Fills in only the codes by which holdings are filtered, hence the cast. Without a subcategory
 * code, `subCategories` is undefined.
 */
const holding = (schemeCode: string, fundCategoryCode: string, subCategoryCode?: string) =>
  ({
    scheme: { schemeCode, fundCategory: { fundCategoryCode, subCategories: subCategoryCode && [{ subCategoryCode }] } },
  }) as unknown as FundHolding;

test("a category finds the holdings with its code, and a subcategory those with its own", () => {
  // "EQ" matches A and B by category, "MC" only B by subcategory, and C is found although it has
  // no subcategories. "ALL" sets no limit on the scheme or the category.
  const holdings = [holding("A", "EQ", "LC"), holding("B", "EQ", "MC"), holding("C", "DT")];
  const found = (scheme: string, category: string) => filtered(holdings, { scheme, category }).map((one) => one.scheme.schemeCode);
  expect([found("ALL", "EQ"), found("ALL", "MC"), found("ALL", "DT"), found("A", "ALL")]).toEqual([["A", "B"], ["B"], ["C"], ["A"]]);
});

test("a realised gain makes up for a part of an unrealised loss", () => {
  expect(gainOf({ investmentSummary: { realizedGainLoss: inr(100), unrealizedGainLoss: inr(-250) } } as FundHolding)).toEqual(inr(-150));
});
