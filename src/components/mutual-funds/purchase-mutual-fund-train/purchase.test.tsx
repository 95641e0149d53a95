/*
 * Runs the purchase screen against the sandbox bank, from the choice of a fund to the result of
 * the checkout. Helpers fill in the forms and read tables as plain text, and the sandbox's own
 * data then shows what was really bought. The tests also cover leaving a changed order, funds
 * without returns, the start days of instalments and the estimated end of a plan. Within a test
 * the steps build on each other, since the cart carries over from one to the next.
 */
import { orders } from "@sandbox/wealth/data/orders";
import { holdingsOf } from "@sandbox/wealth/data/portfolio";
import { act, screen, waitFor, within } from "@testing-library/react";
import { expect, test } from "vitest";
import { bank, send, tell } from "@/test/bank";
import { beside, choose, enter, menu, open, press, tick } from "@/test/open";
import { estimatedEnd } from "../orders/timing";

/**
 * Returns the text of a table's cells, row by row. Each whitespace character becomes a plain
 * space, so that amounts formatted with a no-break space still equal the strings typed in the
 * tests.
 */
const cellsOf = async (table: string) => {
  // The first row holds the headings and is dropped, so index 0 is the first fund.
  const [, ...rows] = await within(await screen.findByRole("table", { name: table })).findAllByRole("row");
  return rows.map((row) =>
    within(row)
      .getAllByRole("cell")
      .map(({ textContent }) => textContent?.replace(/\s/g, " ")),
  );
};

/** Fills in and submits the details of an order. */
async function order(amount: string, submit = "Submit"): Promise<void> {
  // The account comes before the folio, because a change of account empties the folio.
  await choose("Investment Account", "4132");
  await choose("Folio", "New Folio");
  await enter("Order Amount", amount);
  await tick(/I agree/);
  await press(submit);
}

/**
 * The name may be just a part of the fund's full name, as the pattern lets anything stand before
 * it.
 */
async function buy(name: string, type: string): Promise<void> {
  await menu(new RegExp(`^Actions for .*${name}`), `Buy (${type})`);
}

test("orders are placed together, and those that the bank refuses can be corrected without buying the others twice", async () => {
  await open("purchase-mutual-fund-train");
  await buy("Large Cap", "One Time");
  await order("2000", "Buy Another Fund");
  expect(
    await screen.findByText("Banyan Tree Large Cap Fund - Growth doesn't fit your risk profile. Do you want to invest in it anyway?"),
  ).toBeVisible();
  // Declining the risk question has to leave the form as it was, with the amount still filled in.
  await press("No");
  expect(screen.getByRole("textbox", { name: "Order Amount" })).toHaveValue("2,000");
  await press("Buy Another Fund");
  await press("Yes");
  await press("Selected Funds (1)");
  expect((await cellsOf("Fund(s) currently selected for purchase"))[0]!.slice(0, 3)).toEqual([
    "Banyan Tree Large Cap Fund - Growth",
    "New Folio",
    "₹ 2,000.00",
  ]);
  // With an order in the cart, going back asks first; the answer "No" stays on the screen.
  await press("Back");
  expect(await screen.findByText(/all changes made will be lost/)).toBeVisible();
  await press("No");
  await press("Buy Another Fund");
  await buy("Global Technology", "One Time");
  // This fund is priced in dollars but paid for in rupees: 500 × 84.10 = 42,050. The 50 entered
  // next is below the scheme's minimum of 100.
  await enter("Order Amount", "500");
  expect(await screen.findByText("At the rate of ₹ 84.10 this costs ₹ 42,050.00.")).toBeVisible();
  await enter("Order Amount", "50");
  expect(await screen.findByText("Min. Amount : $ 100.00")).toBeVisible();
  await order("500");
  await press("Yes");
  // Another fund takes the place of the order that is being changed.
  await menu(/^Actions for .*Global Technology/, "Edit");
  expect(await screen.findByRole("button", { name: "Save" })).toBeVisible();
  expect(screen.queryByRole("button", { name: /^Selected Funds/ }), "the link to the cart would lose the change").toBeNull();
  await press("Cancel");
  expect(await cellsOf("Fund(s) currently selected for purchase")).toHaveLength(2);
  await menu(/^Actions for .*Global Technology/, "Edit");
  await press("Done Select Fund");
  // Leaving halfway through a change must drop neither order, hence still two rows.
  act(() => history.back()); // returns to the other orders instead of leaving the screen
  expect(await cellsOf("Fund(s) currently selected for purchase")).toHaveLength(2);
  await menu(/^Actions for .*Global Technology/, "Edit");
  await press("Done Select Fund");
  await buy("Corporate Bond", "One Time");
  // Far more than the account holds, so that the bank refuses this order and accepts the other.
  // The total is 2,000 + 90,000,000 = 90,002,000, shown with Indian digit grouping.
  await order("90000000", "Save");
  await press("Proceed to Checkout");
  expect(await beside("Total Order Amount")).toContain("₹ 9,00,02,000.00");
  await press("Confirm");

  const [bought, refused] = await cellsOf("Purchase Order Details");
  // The accepted order is the last one that the sandbox recorded, so its reference must stand in
  // the first row.
  expect(bought!.slice(2, 4)).toEqual([orders.at(-1)!.instructionRefId, "Success"]);
  expect(refused!.slice(3)).toEqual(["Failed", "The account's balance is too low."]);
  await press("Check Failed Orders");
  // The accepted order has left the cart, so confirming again can't buy it a second time.
  expect(await cellsOf("Fund(s) currently selected for purchase")).toHaveLength(1);
  expect(screen.getByText("Sagar Corporate Bond Fund - Growth")).toBeVisible();

  bank.moveOn(1);
  await send("retail", "GET accounts/investmentAccounts");
  const held = holdingsOf(["100160004132"]).find(({ scheme }) => scheme.schemeCode === "BNYLC")!;
  // Exactly 2000 shows that the order was carried out once; a second purchase would have made it
  // 4000.
  expect(held.investmentSummary.amountInvested.amount).toBe(2000);
});

test("leaving a changed order asks first, and an unfinished new order is still there afterwards", async () => {
  await open("purchase-mutual-fund-train");
  await buy("Corporate Bond", "One Time");
  await order("2000", "Buy Another Fund");
  await buy("Corporate Bond", "One Time");
  // This second order is never added to the cart. It stays a draft while the first one is edited.
  await enter("Order Amount", "7000");
  await press("Selected Funds (1)");
  await menu(/^Actions for .*Corporate Bond/, "Edit");
  await enter("Order Amount", "3000");
  act(() => history.back());
  await screen.findByText(/all changes made will be lost/);
  await press("No");
  await press("Save");
  // Cell 2 holds the amount. The saved change is the one row, and the draft of 7,000 isn't among
  // the selected funds.
  expect((await cellsOf("Fund(s) currently selected for purchase")).map((cells) => cells[2])).toEqual(["₹ 3,000.00"]);
  await press("Buy Another Fund");
  expect(await screen.findByRole("textbox", { name: "Order Amount" })).toHaveValue("7,000");
});

test("a fund that is too new for any returns is listed with the others", async () => {
  // The answer is altered before the screen opens, because the lists are read from it. Just the
  // first fund loses its returns, so the second serves as the comparison.
  tell<{ schemedtos: object[] }>("GET schemes", ({ schemedtos: [fund, ...others] }) => ({
    schemedtos: [{ ...fund, schemeReturns: null }, ...others],
  }));
  await open("purchase-mutual-fund-train");
  const [first, second] = await cellsOf("Recommended Funds");
  expect(first!.slice(4, 8)).toEqual(["--", "--", "--", "--"]);
  expect(second![4]).toMatch(/^\d/);
});

test("instalments can start only on one of the scheme's days", async () => {
  // A date in the next year lies ahead whenever the test runs.
  const { year, month } = { year: new Date().getFullYear() + 1, month: "03" };
  await open("purchase-mutual-fund-train");
  await buy("Large Cap", "SIP");
  await screen.findByRole("textbox", { name: "Start Date" });
  act(() => history.back()); // returns to the funds instead of leaving the screen
  await buy("Large Cap", "SIP");
  // The 27th isn't among the scheme's days, so the form must refuse it; the 25th, entered later,
  // is the last day allowed.
  await enter("Start Date", `${year}-${month}-27`);
  await choose("Frequency", "Monthly");
  await choose("Installments", "12");
  await order("2000");
  const fault = "Choose one of these days of the month: 1, 5, 10, 15, 20, 25";
  await waitFor(() => expect(screen.getByRole("textbox", { name: "Start Date" })).toBeInvalid());
  expect(screen.getByText(fault)).toBeVisible();
  await enter("Start Date", `${year}-${month}-25`);
  await press("Submit");
  await press("Yes");
  expect(await beside("Start Date")).toContain(`25 Mar ${year}`);
});

test("the end of a plan is estimated with months of thirty days", () => {
  const end = (frequency: string, installments: number | null) => estimatedEnd({ startDate: "2024-01-10", frequency, installments });
  // The first day counts as part of the plan. Three months are 90 days, so the end falls 89 days
  // after 10 January, on 8 April; four weeks are 28 days and end 27 days later, on 6 February. A
  // frequency that the estimate doesn't handle, or no count, gives no date.
  expect([end("MONTHLY", 3), end("WEEKLY", 4), end("DAILY", 5), end("DAILY", 1), end("YEARLY", 2), end("DAILY", null)]).toEqual([
    "2024-04-08",
    "2024-02-06",
    "2024-01-14",
    "2024-01-10",
    undefined,
    undefined,
  ]);
});
