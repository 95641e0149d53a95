/*
 * Follows a customer who reads an account, downloads statements, orders a cheque book and stops a
 * cheque, and a company's maker who stops a cheque too. The customer confirms with a code and sees
 * the request accepted at once, while the maker gives no code and the request waits for approval.
 */
import { expect, test } from "./journey";
import { find, giveCode, pick, press, start } from "./signed-in";

test("a customer reads an account, downloads its statement, orders a cheque book and stops a cheque", async ({ page, code }) => {
  await start(page, "careful", code);
  await press(page, "Savings Account");
  await expect(page.getByRole("region", { name: "Basic Details" })).toContainText("Ravi Menon");
  await press(page, "View/Download Account Statement");
  for (const format of ["PDF", "CSV"]) {
    // Each round makes its own wait before the press, so the PDF's event can't stand in for that
    // of the CSV.
    const download = page.waitForEvent("download");
    await press(page, `Download ${format}`);
    expect((await download).suggestedFilename()).toContain(`.${format.toLowerCase()}`);
  }

  await find(page, "Cheque Book Request");
  await pick(page, "Select Account", "5271");
  await pick(page, "Type of Cheque Book", /^Personalised/);
  await pick(page, "Number of Leaves per Book", "20");
  await pick(page, "Address Type", "Postal");
  // The checkbox has no name here, so the page must hold exactly one: Playwright refuses an action
  // that matches several elements.
  await page.getByRole("checkbox").check();
  await press(page, "Review");
  await press(page, "Proceed");
  await giveCode(page, code);
  await expect(page.getByText("Your request has been accepted.")).toBeVisible();

  await find(page, "Stop Cheque");
  await pick(page, "Select Account Number", "5271");
  await page.getByRole("textbox", { name: "Cheque Number" }).fill("527110");
  await press(page, "Review");
  await press(page, "Proceed");
  await giveCode(page, code);
  await expect(page.getByText("Your request has been accepted.")).toBeVisible();
});

test("a request by a company's maker to stop a cheque awaits approval", async ({ page, code }) => {
  await start(page, "maker", code);
  await find(page, "Stop Cheque");
  await pick(page, "Select Account Number", "9001");
  await page.getByRole("textbox", { name: "Cheque Number" }).fill("900110");
  await press(page, "Review");
  await press(page, "Proceed");
  await expect(page.getByText("Pending for Approval")).toBeVisible();
});
