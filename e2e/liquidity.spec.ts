/*
 * Takes a sweep between two accounts from its creation to its traces in the log and in both
 * statements. The name Treasury, given at the start, is what the later steps search for. The way
 * to link the accounts depends on the width of the screen, and both ways meet again in the same
 * dialog.
 */
import { expect, test } from "./journey";
import { find, pick, press, start } from "./signed-in";

test("a company creates a structure that sweeps one account into another, and executes it", async ({ page, code, viewport }) => {
  await start(page, "founder", code);
  await find(page, "Create Structure");
  await page.getByLabel("Structure Description").fill("Treasury");
  await pick(page, "Structure Type", "Sweep");
  // The entries keep their order, so the start is filled before the end. Tab then takes the focus
  // out of the field, which `fill` alone doesn't do.
  for (const [day, date] of Object.entries({ "Start Date": "01/01/2040", "End Date": "31/12/2040" })) {
    await page.getByRole("textbox", { name: day }).fill(date);
    await page.keyboard.press("Tab");
  }
  await pick(page, "Instruction Type", "Zero Balance");
  await pick(page, "Default Frequency", "Daily");
  await press(page, "Next");
  await page.getByRole("button", { name: "Yes" }).click();

  // A locator is resolved anew at each use, so this one serves the dialog for adding accounts and
  // later the one for linking them.
  const dialog = page.getByRole("dialog");
  await press(page, "Add Accounts");
  for (const number of [/9001/, /9002/]) await dialog.getByRole("checkbox", { name: number }).check();
  await dialog.getByRole("button", { name: "Add" }).click();
  await press(page, "Next");
  await page.getByRole("row", { name: /9001/ }).getByRole("button", { name: "Add" }).click();
  // Wide screens link by dragging 9002 onto 9001. On others, the menu of 9001 opens the dialog,
  // where 9002 is ticked. Either way 9001 is the account that the other is linked to.
  if (viewport!.width > 1000) await page.getByText("xxxxxxxx9002").dragTo(page.getByText("xxxxxxxx9001"));
  else {
    await press(page, "Actions for xxxxxxxx9001");
    await page.getByRole("menuitem", { name: "Link" }).click();
    await dialog.getByRole("checkbox", { name: /9002/ }).check();
  }
  await dialog.getByRole("button", { name: "Link" }).click();
  await press(page, "Next");
  await press(page, "Review");
  await press(page, "Proceed");
  await expect(page.getByText("Completed", { exact: true })).toBeVisible();

  await find(page, "Structure list");
  await press(page, "Treasury Sweep Active");
  await press(page, "Execute Structure");
  await press(page, "Proceed");
  await expect(page.getByText("Structure executed successfully")).toBeVisible();
  await find(page, "View Sweep Log");
  await expect(page.getByRole("row", { name: /Treasury/ })).toContainText("Zero Balance");
  await find(page, "View/Download Account Statement");
  // Both accounts are checked, as a sweep has to appear on the side that pays and on the side that
  // receives.
  for (const number of ["9001", "9002"]) {
    await pick(page, "Select Account", number);
    await expect(page.getByText("Sweep, Treasury").first()).toBeVisible();
  }
});
