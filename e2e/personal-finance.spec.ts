/*
 * Follows money through the customer's own planning tools: into a goal and back to the account,
 * and into the budget of a category. Both tests compare figures that different pages show for the
 * same money, so the amounts entered early determine what is expected at the end. The budget test
 * measures a difference and thus doesn't depend on what the sandbox had spent before.
 */
import { expect, test } from "./journey";
import { find, pick, press, start } from "./signed-in";

test("a customer creates a goal, tops it up and withdraws it", async ({ page, code }) => {
  await start(page, "retail", code);
  await find(page, "New Goal");
  await page
    .getByRole("main")
    .getByRole("button", { name: /Vacation/ })
    .click();
  await press(page, "Beach");
  await page.getByLabel("Enter Goal Amount").fill("100000");
  await press(page, "Proceed");
  await page.getByLabel("Name your Goal").fill("Two weeks at the sea");
  // The fields stand side by side only on wide screens, so their alignment is compared only there.
  if (page.viewportSize()!.width > 1000) {
    const sideBySide = ["What is your Goal Amount?", "Have you already saved something for it?"]; // the second label takes two lines
    const [one, other] = await Promise.all(sideBySide.map((label) => page.getByLabel(label).boundingBox()));
    // With a precision of 0 digits, the tops may differ by less than half a pixel.
    expect(one!.y).toBeCloseTo(other!.y, 0);
  }
  await page.getByLabel("Have you already saved something for it?").fill("10000");
  await pick(page, "Account number for initial contribution", /4121/);
  await page.getByLabel("Years", { exact: true }).fill("1");
  await page.getByLabel("Months", { exact: true }).fill("0");
  await press(page, "Create");
  await press(page, "Proceed");
  await expect(page.getByText("Your goal has been successfully created!")).toBeVisible();

  const dialog = page.getByRole("dialog");
  await find(page, "Goal");
  await press(page, "View Details: Two weeks at the sea");
  await page.getByLabel("How much would you like to add to this Goal?").fill("5000");
  await press(page, "Top Up");
  await dialog.getByRole("button", { name: "Yes" }).click();
  // The first 10,000 and the added 5,000 make 15,000, which is 15% of the goal of 100,000.
  await expect(page.getByText("15% Achieved")).toBeVisible();

  await page.getByRole("tab", { name: "Withdraw" }).click();
  await page.getByRole("radio", { name: "Full" }).check();
  await press(page, "Withdraw");
  await dialog.getByRole("button", { name: "Withdraw" }).click();
  await expect(page.getByText("Closing Date")).toBeVisible();
  await find(page, "View/Download Account Statement");
  await pick(page, "Select Account", /4121/);
  // The full withdrawal returns both contributions, 10,000 + 5,000, in one sum to the account that
  // the first came from.
  await expect(page.getByRole("main")).toContainText("15,000.00");
});

test("if a payment is split into two categories, the budget of one counts only its part", async ({ page, code }) => {
  await start(page, "retail", code);
  await find(page, "Transfer Money");
  await pick(page, "Transfer To", /Ravi Menon/);
  await page.getByRole("textbox", { name: "Amount" }).fill("3000");
  await press(page, "Review");
  await press(page, "Proceed");
  await expect(page.getByText(/successful/i).first()).toBeVisible();

  await find(page, "Budget");
  const food = page.getByRole("row", { name: /Food/ });
  // Reads the figure before the slash: a row with "1,200.00 / 5,000.00" gives 1200. It expects
  // whole amounts and throws if the row has no such figure. The row is read anew at each call.
  const spent = async () => Number(/([\d,]+)\.00 \//.exec(await food.innerText())![1]!.replaceAll(",", ""));
  await expect(food).toBeVisible();
  // Read after the transfer but before the split, so that the split alone accounts for the change.
  const before = await spent();

  await find(page, "Spend");
  await page.getByRole("button", { name: "Actions for Transfer to Ravi Menon" }).first().click();
  await page.getByRole("menuitem", { name: "Split" }).click();
  const dialog = page.getByRole("dialog");
  // The first number is the position of the part in the dialog. The two parts, 1200 and 1800, add
  // up to the 3000 that was paid.
  for (const [at, category, amount] of [
    [0, "Food", "1200"],
    [1, "Education", "1800"],
  ] as const) {
    await dialog.getByRole("combobox", { name: "Category", exact: true }).nth(at).click();
    await page.getByRole("option", { name: category }).click();
    await dialog.getByRole("textbox", { name: "Amount" }).nth(at).fill(amount);
  }
  await dialog.getByRole("button", { name: "Save" }).click();
  await expect(page.getByText("The transaction has been split successfully.")).toBeVisible();
  await find(page, "Budget");
  await expect(food).toBeVisible();
  // Food may grow by its own part of 1200, not by the whole payment of 3000.
  expect(await spent()).toBe(before + 1200);
});
