/*
 * Tests the one-time code as a second factor, at the login and when a cheque is stopped. The
 * helpers bring the page to the point where a code is asked for, and the tests then type without
 * clicking, so they depend on the code field having the focus. Wrong codes, closing and reopening
 * the dialog, input that is still being composed and the lock after three failures are covered.
 */
import type { Locator, Page } from "@playwright/test";
import { expect, test } from "./journey";
import { find, pick, start } from "./signed-in";

/** Fills in the form and confirms it. Returns the dialog that asks for the code. */
async function stopCheque(page: Page): Promise<Locator> {
  await find(page, "Stop Cheque");
  await pick(page, "Select Account Number", "5271");
  await page.getByRole("textbox", { name: "Cheque Number" }).fill("527110");
  await page.getByRole("textbox", { name: "Specify Reason" }).fill("Lost");
  await page.getByRole("button", { name: "Review" }).click();
  await page.getByRole("button", { name: "Proceed" }).click();
  // The locator isn't resolved here, so it also finds the dialog after it has been closed and
  // opened again.
  return page.getByRole("dialog", { name: "Verification" });
}

/** Signs in, up to the question for the code. */
async function askForCode(page: Page): Promise<void> {
  await page.goto("/");
  await page.getByLabel("User ID").fill("careful");
  await page.getByLabel("Password", { exact: true }).fill("Sandbox@1");
  await page.getByRole("button", { name: "LOGIN", exact: true }).click();
  // Callers type blindly after this, so the focus is part of what the helper promises.
  await expect(page.getByLabel("One Time Password (OTP)", { exact: true })).toBeFocused();
}

test("a customer signs in and stops a cheque, each with a code", async ({ page, code }) => {
  await askForCode(page);
  // No Enter follows: the login sends the code after the last digit. The delay of 50 ms between
  // keys imitates a person.
  await page.keyboard.type(await code(), { delay: 50 });
  await expect(page).toHaveURL(/home/);

  const verification = await stopCheque(page);
  const word = verification.getByRole("status").filter({ hasText: "Please enter the OTP below to proceed." });
  // This value is what a browser reports for an element without a background.
  await expect(word).not.toHaveCSS("background-color", "rgba(0, 0, 0, 0)"); // the build drops colours that seem unused
  await expect(verification.getByLabel("One Time Password (OTP)", { exact: true })).toBeFocused();
  // A click outside must neither close the dialog nor take the focus from the field. It is left
  // out on screens up to 768 pixels wide.
  if (page.viewportSize()!.width > 768) await page.mouse.click(3, 3); // beside the dialog
  await expect(verification.getByLabel("One Time Password (OTP)", { exact: true })).toBeFocused();
  await page.keyboard.press("Escape");
  // Closing the dialog returns the focus to the button that opened it, so Enter opens it again for
  // a keyboard user.
  await expect(page.getByRole("button", { name: "Proceed" })).toBeFocused();
  await page.keyboard.press("Enter");
  await expect(verification.getByLabel("One Time Password (OTP)", { exact: true })).toBeFocused();
  await page.keyboard.type("000000", { delay: 50 });
  await page.keyboard.press("Enter");
  await expect(verification.getByRole("alert")).toHaveText("Your entry is wrong or no longer valid.");
  // Typed without a click, so the field must have kept or regained the focus after the refusal.
  await page.keyboard.type(await code(), { delay: 50 });
  await page.keyboard.press("Enter");
  await expect(page.getByText("Your request has been accepted.")).toBeVisible();
});

test("a code is sent after its last digit, even if the keyboard is still composing it", async ({ page, code }) => {
  await askForCode(page);
  // Playwright's keyboard can't compose text as a phone's keyboard does, so the DevTools protocol
  // is used, which Chromium offers.
  const keyboard = await page.context().newCDPSession(page);
  const text = await code();
  // Sends the growing text with the caret at its end: for a code 123456 that is "1", "12" and so
  // on up to the whole code. The composition is never committed, so the page must react to the
  // input alone.
  for (let end = 1; end <= text.length; end++)
    await keyboard.send("Input.imeSetComposition", { text: text.slice(0, end), selectionStart: end, selectionEnd: end });
  await expect(page).toHaveURL(/home/);
});

test("a customer who is locked after three wrong codes is told so, there and on the login page", async ({ page, code }) => {
  await start(page, "careful", code);
  const verification = await stopCheque(page);
  const field = verification.getByLabel("One Time Password (OTP)", { exact: true });
  // The checks before each code keep the rounds apart: digits typed while the bank is still
  // answering could be lost or added to the old ones. After the third code there is nothing more
  // to check in the field, as another dialog follows.
  for (const wrong of ["000000", "000001", "000002"]) {
    await expect(field).toBeFocused();
    await expect(field).toHaveValue(""); // empty again after the bank has refused the previous code
    await page.keyboard.type(wrong);
    await page.keyboard.press("Enter");
  }
  const ended = page.getByRole("dialog", { name: "Session Expired" });
  await expect(ended).toContainText("Your user is locked.");
  await ended.getByRole("button", { name: "Login" }).click();
  // The reason has to survive the change to the login page.
  await expect(page.getByRole("status").filter({ hasText: "Your user is locked." })).toBeVisible();
});
