import { expect, test } from "./journey";
import { find, pick, press, start } from "./signed-in";

test("a goal is fed, and paid out in the end", async ({ page, code }) => {
  await start(page, "retail", code);
  await find(page, "Goals");
  await press(page, "View Details: Our first car");
  await page.getByLabel("How much would you like to add to this Goal?").fill("5000");
  await pick(page, "Account to debit", /4121/);
  await page.getByRole("main").getByRole("button", { name: "Top Up" }).last().click();
  await page.getByRole("dialog").getByRole("button", { name: "Yes" }).click();
  await expect(page.getByText("37.5% Achieved")).toBeVisible();
  await page.getByRole("tab", { name: "Withdraw" }).click();
  await page.getByRole("radio", { name: "Full" }).check();
  await pick(page, "Account to credit", /4122/);
  await press(page, "Withdraw");
  await page.getByRole("dialog").getByRole("button", { name: "Yes" }).click();
  await expect(page.getByText("Final Amount")).toBeVisible();
});

test("a payment is split into two categories, and a budget knows of it", async ({ page, code }) => {
  await start(page, "retail", code);
  await find(page, "Budget");
  const food = page.getByRole("row").filter({ hasText: "Food" });
  const before = await food.getByText(/% Consumed/).textContent();
  await find(page, "Spend");
  await page
    .getByRole("row")
    .filter({ hasText: "School fees" })
    .first()
    .getByRole("button", { name: /^Actions for/ })
    .click();
  await page.getByRole("menuitem", { name: "Split" }).click();
  const dialog = page.getByRole("dialog");
  for (const [at, category, amount] of [
    [0, "Education", "8000"],
    [1, "Food", "1000"],
  ] as const) {
    await dialog.getByRole("combobox", { name: "Category", exact: true }).nth(at).click();
    await page.getByRole("option", { name: category }).click();
    await dialog.getByRole("textbox", { name: "Amount" }).nth(at).fill(amount);
  }
  await dialog.getByRole("button", { name: "Save" }).click();
  await expect(page.getByText("The transaction has been split successfully.")).toBeVisible();
  await find(page, "Budget");
  await expect(food.getByText(/% Consumed/)).not.toHaveText(before!);
});
