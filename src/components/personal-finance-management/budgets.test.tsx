/*
 * Tests budgets and the spending summary, partly through the screens against a simulated bank and
 * partly by calling the calculations directly. The screen tests open a page, act as a customer
 * would and then check what is displayed or which requests the bank received. The calculation
 * tests use small made-up records. Expected amounts and names depend on the sandbox's data, so
 * changes there can break these tests.
 */
import { inr } from "@sandbox/data/amounts";
import { budgets } from "@sandbox/personal-finance/data/budgets";
import { screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { choicesOf, slicesOf } from "@/components/widgets/personal-finance-management/spend-summary/chart";
import type { Budget } from "@/records/personal-finance";
import { bank } from "@/test/bank";
import { agree, choose, enter, menu, open, pick, press } from "@/test/open";
import { budgetOf, monthAfter, monthsFrom, useOf } from "./budgets";

test("a budget can be created for a category that has none, changed, and deleted", async () => {
  await open("list-budget");
  const list = await screen.findByRole("table", { name: "My Budgets" });
  await within(list).findByText("Food");
  await press("Create Budget");
  await userEvent.click(await screen.findByRole("combobox", { name: "Category" }));
  // Food already has a budget, so it must be missing from the choices and be named in the help
  // text instead.
  expect(screen.queryByRole("option", { name: "Food" })).toBeNull();
  expect(screen.getByText(/^There is already a budget for Food and Bills/)).toBeVisible();
  expect(screen.getByRole("button", { name: "Manage Categories" })).toBeVisible();
  expect(screen.getByRole("button", { name: "Spend" }), "a link to the page where payments are moved to other categories").toBeVisible();
  await userEvent.click(await screen.findByRole("option", { name: "Education" }));
  await enter("Budget Amount", "9000");
  await press("Save");
  expect(await screen.findByText("Your budget has been created successfully.")).toBeVisible();
  // A budget for one month is sent without start and end dates, and its number of months is null.
  expect(bank.sent("POST budget")).toEqual([
    { categoryId: "SC04", amount: inr(9000), frequency: "Monthly", periodicity: "Once", customPeriodicityValue: null },
  ]);

  // The form has already filled in this month and the next one, so it can be saved without
  // choosing months.
  await menu("Education", "Update");
  await pick("Months of my choice");
  await press("Save");
  expect(await screen.findByText("Your budget has been updated successfully.")).toBeVisible();
  // Makes sure that the badge found below comes from lowering the Food budget to 100.
  expect(screen.queryByText("Over budget")).toBeNull();
  await menu("Food", "Update");
  await enter("Budget Amount", "100");
  await press("Save");
  expect(await screen.findByText("Over budget")).toBeVisible();
  await menu("Education", "Delete");
  await agree("Delete");
  await waitFor(() => expect(within(list).queryByText("Education")).toBeNull());
});

test("a budget for the customer's own category explains how payments get into it, until there are some", async () => {
  await open("list-budget");
  await press("Create Budget");
  await choose("Category", "Gifts");
  await enter("Budget Amount", "9000");
  await press("Save");
  // The selector limits the search to table cells, so that the same hint in the form's help text
  // can't satisfy it.
  const hint = await screen.findByText(/^Payments aren't added to your own categories/, { selector: "td, td *" });
  expect(hint.closest("tr")).toHaveTextContent("Gifts");
});

test("if a budget was changed in another window, the current version is shown and can be changed", async () => {
  await open("list-budget");
  await menu("Food", "Update");
  // Changes the sandbox's own record while the form is open. The higher version makes the one held
  // by the form outdated.
  const food = budgets.find(({ categoryId }) => categoryId === "SC01")!;
  Object.assign(food, { amount: inr(15_000), versionId: food.versionId + 1 });
  await press("Save");
  expect(await screen.findByText("This has changed. You're now seeing the latest version.")).toBeVisible();
  // The conflict closed the form and read the budgets again. This second form starts from the new
  // amount and version, so saving now succeeds.
  await menu("Food", "Update");
  expect(await screen.findByRole("textbox", { name: "Budget Amount" })).toHaveValue("15,000");
  await press("Save");
  expect(await screen.findByText("Your budget has been updated successfully.")).toBeVisible();
});

test("a budget that has ended can be renewed for the current month, with one month's share of the amount", async () => {
  // Time has to pass before the page opens, as renewal is offered only for budgets whose last day
  // is over.
  bank.moveOn(32);
  await open("list-budget");
  // Finds the row anew for each check, as its content changes once the budgets are read again.
  const row = async () => await screen.findByRole("row", { name: /Food/ });
  expect(await row()).toHaveTextContent("Ended");
  await menu("Food", "Renew This Month");
  await waitFor(async () => expect(await row()).not.toHaveTextContent("Ended"));

  await menu("Bills", "Update");
  const amount = await screen.findByRole("textbox", { name: /^Budget Amount/ });
  expect(amount).toHaveDisplayValue(/^12,000/); // for three months
  await pick("This month");
  // Bills has 12,000 for three months, so a single month gets 12,000 / 3 = 4,000. Changing back
  // restores the whole amount, because the customer hasn't typed another one.
  expect(amount).toHaveDisplayValue(/^4,000/);
  await pick("Months of my choice");
  expect(amount).toHaveDisplayValue(/^12,000/);
  await press("Cancel");
  // Renewal works without the form but must arrive at the same share. Cancelling before it shows
  // that the form's entries weren't saved.
  await menu("Bills", "Renew This Month");
  await waitFor(() => expect(bank.sent("PUT budget/700002")).toMatchObject([{ amount: inr(4000) }]));
});

test("if the categories can't be read, the budgets are still shown, and a new budget reads the categories again", async () => {
  bank.fail("GET expenditures/categories");
  await open("list-budget");
  // Without the categories, the name comes from the spending sums.
  expect(await screen.findByText("Food")).toBeVisible();
  // The missing categories make the button read everything again before the form opens.
  await press("Create Budget");
  await userEvent.click(await screen.findByRole("combobox", { name: "Category" }));
  expect(await screen.findByRole("option", { name: "Education" })).toBeVisible();
});

test("the used part of a budget and its months are calculated", () => {
  // Contains only the fields that `useOf` reads, hence the cast.
  const budget = (amount: number) => ({ categoryId: "F", amount: inr(amount) }) as Budget;
  const spent = (totalSpent: number, amount: number) => {
    const { consumed, consumedAmount } = useOf(budget(amount), [{ categoryId: "F", totalSpent, currency: "INR" }], "Food");
    return [consumed, consumedAmount];
  };
  // Percentages are cut and amounts are rounded: 333.337 of 1000 is 33.3337 %, which gives 33.33
  // and 333. The last case checks that inexact decimals don't turn 29 % into 28.99 %.
  expect([spent(333.337, 1000), spent(2500, 2000), spent(0.29, 1)]).toEqual([
    [33.33, 333],
    [125, 2500],
    [29, 0],
  ]);
  // Spending in another currency doesn't count towards a budget, even in the same category.
  expect(useOf(budget(1), [{ categoryId: "F", totalSpent: 9, currency: "USD" }], "Food").consumed).toBe(0);

  // Both ends count. From November to February it's 12 × 1 + (2 - 11) + 1 = 4 months.
  expect([monthsFrom("2026-03", "2026-05"), monthsFrom("2026-11", "2027-02"), monthsFrom("2026-03", "2026-03")]).toEqual([3, 4, 1]);
  expect(monthAfter("2026-12")).toBe("2027-01");
  const custom = { categoryId: "F", amount: 1, periodicity: "Custom", from: "2026-11", to: "2027-02" } as const;
  // The end is the last day of the chosen month, here 28 February as 2027 isn't a leap year.
  expect(budgetOf(custom, "INR")).toMatchObject({ customPeriodicityValue: 4, startDate: "2026-11-01", endDate: "2027-02-28" });
});

test("the summary combines all spending without a category", () => {
  const sums = [
    { categoryId: "F", categoryName: "food", totalSpent: 500, currency: "INR" },
    { totalSpent: 100, currency: "INR" },
    { totalSpent: 200.5, currency: "INR" },
    { categoryId: "O", categoryName: "OTHER", totalSpent: 200, currency: "INR" },
  ];
  // The sums of 100 and 200.5 have no category and must be added up to 300.5.
  const slices = slicesOf(sums, true).map(({ name, value }) => [name, value.amount]);
  expect(slices).toEqual([
    ["food", 500],
    ["Uncategorized", 300.5],
    ["Other", 200],
  ]); // both sums without a category are one part
  // Sums without a category add no choice of their own.
  expect(choicesOf(sums)).toEqual([
    { value: "all", label: "All Categories" },
    { value: "F", label: "food" },
    { value: "O", label: "Other" },
  ]);
});

test("the dashboard shows the subcategories of a category, and opens the transactions of the same period", async () => {
  await open("spend-summary");
  await choose("Period", "Last 90 Days");
  await choose("Categories", "Food");
  await waitFor(() => {
    // Cuts each entry from the rupee sign on, so that only the names are compared and not the
    // amounts.
    const parts = screen.getAllByRole("listitem").map(({ textContent }) => textContent?.replace(/₹.*/, ""));
    expect(parts).toEqual(["Groceries", "Restaurants"]);
  });
  await press("View All Transactions");
  expect(await screen.findByRole("combobox", { name: "Period" })).toHaveValue("Last 90 Days");
});
