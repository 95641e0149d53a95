/*
 * Plays several people in one browser page, one after the other: a staff member who enters a
 * request, a second one who approves it, and the customer or company user whom it concerns. Only
 * the server carries the work from one to the next, so the order matters: the new password can be
 * printed, and the locked customer can sign in, only after the approval.
 */
import type { Page } from "@playwright/test";
import { expect, test } from "./journey";
import { find, openNewest, pick, press, start } from "./signed-in";
import { logIn, readCaptcha, sent } from "./visitor";

test("staff create a company's user, another approves, and the user signs in for the first time", async ({ page, context, code }) => {
  // Triples the test's time limit, as three people sign in here one after the other.
  test.slow();
  await start(page, "adminmaker", code);
  await find(page, "User Management");
  await press(page, "Create");
  await page.getByRole("heading", { name: "Create New User" }).waitFor(); // the search has a user type, too
  await pick(page, "User Type", "Corporate User");
  await page.getByLabel("Customer ID").fill("000900");
  await press(page, "Fetch");
  await expect(page.getByText("Sample Textiles Ltd")).toBeVisible();
  await page.getByRole("textbox", { name: "User ID" }).fill("leela.n");
  await page.getByRole("textbox", { name: "Title" }).fill("Ms");
  await page.getByLabel("First Name").fill("Leela");
  await page.getByRole("textbox", { name: "Date of Birth" }).fill("3 Feb 1988");
  await page.getByLabel("Email ID").fill("leela@example.com");
  await page.getByLabel("Contact Number (Mobile)").fill("9800000911");
  await page.getByRole("checkbox", { name: "Maker" }).check();
  await page.getByRole("checkbox", { name: "Internet Banking" }).check();
  await press(page, "Save");
  await press(page, "Confirm");
  await expect(page.getByText("Pending for Approval")).toBeVisible();

  // The request must already be shown as pending, or the approver's list might not have it yet.
  await become(page, "adminapprover", code);
  await openNewest(page, "Pending for Approvals", "Non Financial", "Administrative Maintenance", "User Create");
  await press(page, "Approve");
  await expect(page.getByRole("heading", { name: /Confirmation/ })).toBeVisible();

  await become(page, "adminmaker", code);
  await find(page, "Print Password");
  await pick(page, "User Type", "Corporate User");
  await press(page, "Search");
  await page.getByRole("checkbox", { name: /^Select Leela/ }).check();
  await page.getByRole("checkbox", { name: "Print: leela.n" }).check();
  await press(page, "Print");
  await expect(page.getByText("Completed", { exact: true })).toBeVisible();

  // No password was entered for the new user, so the first login depends on the one that was sent
  // after printing.
  const password = await sent(page, "Login password by letter");
  // Ends the staff member's session, which the sign-in page would otherwise still find.
  await context.clearCookies();
  await page.goto("/");
  await logIn(page, "leela.n", password);
  await expect(page.getByLabel("Current Password")).toBeVisible();
});

test("a customer locked after wrong passwords is unlocked by staff", async ({ page, context, code }) => {
  test.slow();
  await page.goto("/");
  for (const answer of ["Attempts left: 2", "Attempts left: 1", "Your account is locked"]) {
    await logIn(page, "saver", "guess");
    // Each round expects a different text, so an alert left from the round before can't satisfy
    // the check. The third wrong password is the one that locks the user.
    await expect(page.getByRole("alert").filter({ hasText: answer })).toBeVisible();
    await readCaptcha(page);
  }

  await become(page, "adminmaker", code);
  await find(page, "User Management");
  await pick(page, "User Type", "Retail User");
  await page.getByRole("textbox", { name: "User ID" }).fill("saver");
  await press(page, "Search");
  await press(page, "Unlock saver");
  await expect(page.getByText("Too many wrong attempts")).toBeVisible();
  await press(page, "Confirm");
  await expect(page.getByText("Pending for Approval")).toBeVisible();

  await become(page, "adminapprover", code);
  await openNewest(page, "Pending for Approvals", "Non Financial", "Administrative Maintenance", "Unlock User");
  await press(page, "Approve");
  await expect(page.getByRole("heading", { name: /Confirmation/ })).toBeVisible();

  await context.clearCookies();
  await page.goto("/");
  await readCaptcha(page);
  await logIn(page, "saver");
  await expect(page.getByRole("button", { name: "Options Menu" })).toBeVisible();
});

/**
 * Hands the page over to another user. The cookies go first because start logs in through
 * page.request, which shares them with the page, and the former session would be sent along. The
 * code function is called only if the bank answers the password with a challenge.
 */
async function become(page: Page, user: string, code: () => Promise<string>): Promise<void> {
  await page.context().clearCookies();
  await start(page, user, code);
}
