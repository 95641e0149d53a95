/*
 * Follows a role from its creation to its effect. Staff create it with one cheque transaction and
 * two kinds of transfer, then give it to a customer in place of the former role, and the same page
 * finally signs in as that customer. The last part checks both sides: the permitted screens work,
 * while other screens and a payee at another bank aren't offered. The steps build on each other,
 * so none can be run alone.
 */
import type { Page } from "@playwright/test";
import { expect, test } from "./journey";
import { find, pick, press, start } from "./signed-in";

/**
 * The exact name matters, since role and transaction names can be part of longer ones. check()
 * leaves a box that is already ticked as it is.
 */
const tick = (page: Page, name: string) => page.getByRole("checkbox", { name, exact: true }).check();

test("staff give a customer a new role with three transactions, and the customer can use only these", async ({ page, code }) => {
  // Triples the time limit, as the test goes through two users and several long forms.
  test.slow();
  await start(page, "adminapprover", code);
  await find(page, "Role Transaction Mapping");
  await press(page, "Create");
  await page.getByRole("heading", { name: "Application Role Creation" }).waitFor(); // the search has a user type, too
  await pick(page, "User Type", "Retail User");
  await pick(page, "Scope Name", "Read and write");
  await page.getByRole("textbox", { name: "Application Role Name" }).fill("Householder");
  await page.getByRole("textbox", { name: "Description" }).fill("Stops cheques, pays at home");
  await press(page, "Next");
  // The groups are ticked before the mapping; the single transactions are then chosen inside their
  // details.
  for (const name of ["Accounts", "Payments", "Internet Banking"]) await tick(page, name);
  await press(page, "Map Transaction");
  await press(page, "Details of Accounts");
  await press(page, "Details of Non Financial");
  await tick(page, "Stop/Unblock Cheque");
  await press(page, "Details of Payments");
  await press(page, "Details of Financial");
  await tick(page, "Self Transfer");
  await tick(page, "Internal Transfer");
  await press(page, "Save");
  // The chosen transactions must still be ticked in the view that follows Save, before they are
  // confirmed.
  await expect(page.getByRole("checkbox", { name: "Internal Transfer", exact: true })).toBeChecked();
  await press(page, "Confirm");
  await expect(page.getByText("Completed", { exact: true })).toBeVisible();

  await find(page, "User Management");
  await pick(page, "User Type", "Retail User");
  await page.getByRole("textbox", { name: "User ID" }).fill("retail");
  await press(page, "Search");
  await press(page, "Asha Verma");
  await press(page, "Edit");
  // If the customer kept the former role too, the checks below couldn't show what the new one
  // allows by itself.
  await page.getByRole("checkbox", { name: "Customer", exact: true }).uncheck();
  await tick(page, "Householder");
  await press(page, "Save");
  await press(page, "Confirm");
  await expect(page.getByText("Completed", { exact: true })).toBeVisible();

  // From here on the customer is signed in, so the screens depend on the new role.
  await start(page, "retail", code);
  await find(page, "Stop Cheque");
  await expect(page.getByRole("heading", { name: "Stop Cheque" })).toBeVisible();
  await page.keyboard.press("Control+K");
  const search = page.getByPlaceholder("Search", { exact: true });
  for (const gone of ["Issue Demand Drafts", "Claim Money"]) {
    await search.fill(gone);
    await expect(page.getByRole("dialog").getByRole("button", { name: gone })).toHaveCount(0);
  }
  // The search has to be closed before find() is used again.
  await page.keyboard.press("Escape");
  await expect(search).toBeHidden();

  await find(page, "Transfer Money");
  await page.getByRole("combobox", { name: "Transfer To" }).click();
  // The permitted payee is checked first: it proves that the list has been filled, so that the
  // absence of the other one means something.
  await expect(page.getByRole("option", { name: /Ravi Menon/ })).toBeVisible();
  await expect(page.getByRole("option", { name: /Nila Kapoor/ })).toBeHidden(); // whose account is at another bank
  // Closes the list without a choice; the payee is picked after the amount.
  await page.keyboard.press("Escape");
  await page.getByRole("textbox", { name: "Amount" }).fill("101");
  await pick(page, "Transfer To", /Ravi Menon/);
  await press(page, "Review");
  await expect(page.getByText("You initiated a request")).toBeVisible();
});
