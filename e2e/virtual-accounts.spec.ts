/*
 * Builds up a virtual entity, an account for it and a transfer into that account, then reads the
 * result from both sides. The steps form a chain: the account is opened for the new entity, and
 * the money goes to the new account. Waiting for "Completed" after the first two keeps a later
 * step from looking for something that isn't there yet.
 */
import { expect, test } from "./journey";
import { find, pick, press, start } from "./signed-in";

test("a company creates a virtual entity with an account, moves money there and reads its statement", async ({ page, code }) => {
  await start(page, "founder", code);
  await find(page, "Create Virtual Entity");
  await page.getByLabel("Virtual Entity ID").fill("ENT2040");
  await page.getByLabel("Entity Name").fill("Sample Textiles, Online");
  await pick(page, "Identification Type", "Tax ID");
  await page.getByLabel("Identification Number", { exact: true }).fill("AAACS2040K");
  await press(page, "Save");
  await press(page, "Confirm");
  await expect(page.getByText("Completed", { exact: true })).toBeVisible();

  await find(page, "Create Virtual Account");
  // Finds the entity by the last word of the name given to it above.
  await pick(page, "Virtual Entity Name", /Online/);
  await page.getByLabel("Virtual Account Number").fill("VA9002040");
  await page.getByLabel("Virtual Account Name").fill("Returns");
  await pick(page, "Currency", "INR");
  await pick(page, "Product", "Expenses");
  await pick(page, "Real Account Number", /Operations/);
  await press(page, "Save");
  await press(page, "Confirm");
  await expect(page.getByText("Completed", { exact: true })).toBeVisible();

  await find(page, "Move Money");
  await pick(page, "Real Account", /Operations/);
  await pick(page, "Transfer From", /VA9001003/);
  await pick(page, "Transfer To", /VA9002040/);
  await page.getByLabel("Amount").fill("2500");
  await press(page, "Move Money");
  await press(page, "Confirm");
  await expect(page.getByText("Move money request initiated successfully")).toBeVisible();

  await find(page, "Virtual Account Statement");
  // One transfer has to appear in both statements: 2,500.00 as a credit where it arrived and as a
  // debit where it left.
  for (const [account, side] of [
    [/VA9002040/, "Cr"],
    [/VA9001003/, "Dr"],
  ] as const) {
    await pick(page, "Select Virtual Account", account);
    await press(page, "Search");
    await expect(page.getByRole("row", { name: /2,500\.00/ }).first()).toContainText(side);
  }
});
