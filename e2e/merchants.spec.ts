/*
 * Follows payments that begin on a merchant's page. `comeFrom` opens the bank with the payment in
 * the address and signs in with a password alone, so the payment has to survive the sign-in. The
 * customer's payment is completed at once, while the company's stays pending until a second user
 * approves it. The merchant's page at the end shows the status that the bank hands back.
 */
import type { Page } from "@playwright/test";
import { expect, test } from "./journey";
import { find, press, start } from "./signed-in";

/** Opens the bank as a merchant's page does, with the details of the payment, and signs in. */
async function comeFrom(page: Page, merchant: string, request: Record<string, string>, user: string): Promise<void> {
  await page.goto(`/pern/cz/v1/payments/externaltransfer/create/${merchant}?${new URLSearchParams(request)}`);
  await page.getByRole("textbox", { name: "User ID" }).fill(user);
  await page.getByRole("textbox", { name: "Password" }).fill("Sandbox@1");
  await page.getByRole("button", { name: "LOGIN", exact: true }).click();
}

test("a customer who comes from a merchant pays, returns to the merchant's page and is signed out", async ({ page }) => {
  // The amount and the charge arrive separately, and the bank shows their sum: 100 + 11.80 =
  // 111.80.
  await comeFrom(page, "IRCTC", { fldMerchRefNbr: "PNR42", fldTxnAmt: "100", fldTxnScAmt: "11.80" }, "retail");
  await expect(page.getByRole("main")).toContainText("₹ 111.80");
  await page.reload(); // the payment survives a reload
  await press(page, "Next");
  await press(page, "Confirm");
  await expect(page.getByText("Your Payment of ₹ 111.80 is successful")).toBeVisible();
  await press(page, "Done");
  await expect(page.getByRole("heading", { name: "Outside page: IRCTC" })).toBeVisible();
  await expect(page.getByRole("row", { name: "status SUCCESS" })).toBeVisible();
  // The home page is opened afresh, and the login button there proves that the session has ended,
  // not just that the customer has left the bank's pages.
  await page.goto("/home.html");
  await expect(page.getByRole("button", { name: "LOGIN", exact: true })).toBeVisible();
});

test("a company's tax payment awaits approval, and is approved", async ({ page, code }) => {
  // The sum is 5000 + 10, shown below as 5,010.00. The reference is how the approver's part
  // recognises this payment.
  await comeFrom(page, "GBM", { fldMerchRefNbr: "CHALLAN7", fldTxnAmt: "5000", fldTxnScAmt: "10" }, "maker");
  await press(page, "Next");
  await press(page, "Confirm");
  await expect(page.getByText("Your Payment of ₹ 5,010.00 awaits approval")).toBeVisible();
  await press(page, "Done");
  await expect(page.getByRole("row", { name: "status PENDING" })).toBeVisible();

  await start(page, "approver", code);
  await find(page, "Single Level Tax Payments to Authorize");
  await press(page, "Search");
  // Payments are listed by a number of sixteen digits that the test can't know beforehand, so it
  // opens the first one. The reference is checked before approval to make sure that it's the right
  // one.
  await page
    .getByRole("main")
    .getByRole("button", { name: /^\d{16}$/ })
    .first()
    .click();
  await expect(page.getByRole("main")).toContainText("CHALLAN7");
  await press(page, "Approve");
  await expect(page.getByText("Approved Successfully.")).toBeVisible();
});
