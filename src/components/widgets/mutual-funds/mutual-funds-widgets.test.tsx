/*
 * Opens the mutual fund widgets and the advisors' screen by name against a simulated bank, and
 * checks what a customer sees. A test that needs another reply from the bank sets it with `tell`
 * before it opens the screen that reads it. Tests that open a second screen call `cleanup` in
 * between, so that their queries don't find elements of the first one.
 */
import { cleanup, screen, waitFor, within } from "@testing-library/react";
import { expect, test } from "vitest";
import { tell } from "@/test/bank";
import { beside, open, press } from "@/test/open";

/**
 * Turns each whitespace character, including the no-break spaces that number formats may contain,
 * into an ordinary space, so that expected texts can be typed normally.
 */
const plain = (text: string | null) => text?.replace(/\s/g, " ");
/**
 * Waits for the table with this accessible name and returns the text of its rows without the
 * first, which holds the column headings. The texts of a row's cells follow each other without a
 * separator, hence "3 months7.15".
 */
const rowsOf = async (table: string) => {
  const rows = await within(await screen.findByRole("table", { name: table })).findAllByRole("row");
  return rows.slice(1).map((row) => plain(row.textContent));
};

test("investment accounts are compared by cost and market value", async () => {
  await open("investment-details-widget");
  expect(await rowsOf("Investment Accounts")).toEqual(["xxx4131₹ 1,79,849.63₹ 1,67,000.00", expect.stringContaining("xxx4132")]);
});

test("the two worst and the two best schemes are shown, in the order in which the bank returns them", async () => {
  await open("top-bottom-funds-widget");
  // The place stands at the end of the name and the price right after it, so "Bottom₹" matches
  // across two cells.
  expect(await rowsOf("Top & Bottom Funds")).toEqual(["Bottom₹", "Bottom₹", "Top₹", "Top₹"].map((place) => expect.stringContaining(place)));
});

test("returns are shown for each period that the bank returns, with its length", async () => {
  await open("performance-analysis-widget");
  expect(await rowsOf("Performance Analysis")).toEqual(["3 months7.15", "6 months7.54", "1 year6.11", "2 years5.94"]);
});

test("the portfolio summary shows the value of all accounts, and leads to their details", async () => {
  await open("portfolio-summary-widget");
  expect(await beside("Current Value")).toBe("₹ 1,96,397.79");
  await press("Investment Details");
  expect(await screen.findByRole("heading", { name: "Investment Details" })).toBeVisible();
});

test("if the bank returns no figures, the portfolio's value is unknown, and each account is shown with zero", async () => {
  // An empty reply has no amounts, but the accounts themselves still come from another call.
  tell("GET accounts/investmentAccounts/", () => ({}));
  await open("portfolio-summary-widget");
  expect(await beside("Current Value")).toBe("-");
  cleanup();
  await open("investment-details-widget");
  expect(await rowsOf("Investment Accounts")).toEqual(["xxx4131₹ 0.00₹ 0.00", "xxx4132₹ 0.00₹ 0.00"]);
});

test("a customer without an investment account is invited to open one, and sees no empty widgets", async () => {
  await open("portfolio-summary-widget", { as: "careful" });
  await press("Open an investment account");
  expect(await screen.findByRole("heading", { name: "Open Investment Accounts" })).toBeVisible();
  cleanup();
  await open("performance-analysis-widget", { as: "careful" });
  // The heading can be there until the accounts have been read, so the test waits for it to go.
  await waitFor(() => expect(screen.queryByText("Performance Analysis")).toBeNull());
});

test("a customer without an advisor sees the bank's phone number, others the contact details that the bank returns", async () => {
  await open("service-advisors", { as: "careful" });
  expect(await screen.findByTitle("Click here to call")).toHaveAttribute("href", "tel:1800000000");
  cleanup();
  // Takes the email address from the first advisor and the phone number from the second, so that
  // each is shown with the one contact that is left.
  tell("GET me/advisors", ({ advisors: [first, second] }: { advisors: object[] }) => ({
    advisors: [
      { ...first, emailId: undefined },
      { ...second, phone: undefined },
    ],
  }));
  await open("service-advisors");
  expect(await screen.findByText("Nisha Anil Kulkarni")).toBeVisible();
  // The number is shown with its space, but the link must not contain it.
  expect(screen.getByText("022 55500123")).toHaveAttribute("href", "tel:02255500123");
  expect(screen.getByText("Dev Pillai")).toBeVisible();
  expect(screen.getByTitle("Email is dev.pillai@example.com")).toHaveAttribute("href", "mailto:dev.pillai@example.com");
});
