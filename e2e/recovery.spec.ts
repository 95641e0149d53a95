/*
 * Drives the password journeys in a browser: resetting a forgotten password, registering,
 * abandoning a registration, and changing the password after signing in. The tests share one new
 * password; the reset and the registration both end with a login that uses it, which proves that
 * the bank has stored it. The registration helper stops as soon as the password form is open, so
 * that one test can finish from there and another can walk away. Steps must wait for the page
 * before they type, since raw key presses go to whatever has the focus.
 */
import type { Page } from "@playwright/test";
import { expect, test } from "./journey";
import { pick, press, start } from "./signed-in";
import { logIn, readCaptcha, sent } from "./visitor";

const password = "Harb0ur#view";

/** Enters the new password in both of its fields. */
async function choose(page: Page, label: string, repeat: string): Promise<void> {
  // getByLabel matches parts of a label and ignores case. Without `exact`, "Enter Login Password"
  // would also find "Re Enter Login Password", and Playwright refuses to fill when two fields
  // match.
  await page.getByLabel(label, { exact: true }).fill(password);
  await page.getByLabel(repeat).fill(password);
}

test("a customer who has forgotten the password chooses another, and signs in with it", async ({ page }) => {
  await page.goto("/");
  await page.getByText("Create/Reset Login Password").click();
  await page.getByLabel("User Id*").fill("retail");
  await page.getByLabel("Date of Birth/Date of Incorporation*").fill("12 Apr 1986");
  await page.getByLabel("Account Number*").fill("100100004121");
  await pick(page, "Identification", "Debit Card Number");
  await page.getByRole("textbox", { name: "Debit Card Number" }).fill("4000100100004121");
  await page.getByRole("textbox", { name: "Mobile Number*" }).fill("9800000412");
  await page.getByRole("checkbox").check();
  await readCaptcha(page);
  await press(page, "Continue");

  await choose(page, "New Password", "Re-enter Login Password");
  await press(page, "Continue");
  await press(page, "Confirm");
  // keyboard.type() waits for no field, so the code field has to be there first. The test also
  // relies on it taking the focus by itself.
  await page.getByLabel("One Time Password (OTP)", { exact: true }).waitFor();
  await page.keyboard.type(await sent(page, "New password"));
  await page.keyboard.press("Enter");
  await expect(page.getByText(/Login Password is now set/)).toBeVisible();
  // This must come after the success message: leaving the page earlier could cut off the request
  // that sets the password.
  await page.goto("/");
  await logIn(page, "retail", password);
  await expect(page.getByRole("button", { name: "Options Menu" })).toBeVisible();
});

/** Fills in a registration up to the choice of a password. */
async function register(page: Page, code: () => Promise<string>): Promise<void> {
  await page.goto("/");
  await page.getByText("New User Registration").click();
  await page.getByLabel("ATM cum Debit Card Number*").fill("4000100400007341");
  await page.getByLabel("Customer ID*").fill("000734");
  await page.getByLabel("Current/Saving Account Number*").fill("100400007341");
  await page.getByLabel("Registered Mobile Number*").fill("9800000734");
  await readCaptcha(page);
  await press(page, "Submit");
  // Used for a refused code and then for the right one. The click puts the focus in the field,
  // because the digits are typed as key presses and not filled in; first() avoids an error if
  // several elements match the pattern.
  const answer = async (typed: string) => {
    await page
      .getByLabel(/Verification Code/)
      .first()
      .click();
    await page.keyboard.type(typed);
    await press(page, "Submit");
  };
  // A wrong code goes first, to show that a refusal leaves the form usable. The real code is asked
  // for only after that.
  await answer("000000");
  await answer(await code()); // replaces the refused code

  const today = new Date();
  // An expiry 30 months ahead, so the test doesn't age. Date carries surplus months into the year:
  // from March 2026, month index 2 + 30 = 32 becomes index 8 of 2028, which is typed as "0928".
  // Leaving out the day means the 1st, so a start on the 31st can't slip into the next month.
  const end = new Date(today.getFullYear(), today.getMonth() + 30);
  await page.getByLabel("Enter ATM Expiry (MMYY)*").fill(`${`${end.getMonth() + 1}`.padStart(2, "0")}${end.getFullYear() % 100}`);
  await page.getByLabel("Enter ATM Pin*").fill("1234");
  await press(page, "Submit");
  // Callers may fill in the password at once, since the form is open when this returns.
  await page.getByLabel("Enter Login Password", { exact: true }).waitFor();
}

test("a customer registers, and goes through the first login", async ({ page, code }) => {
  await register(page, code);
  await choose(page, "Enter Login Password", "Re Enter Login Password");
  await page.getByRole("checkbox").check();
  await press(page, "Submit");
  // The user ID is the customer ID that the registration entered, and the login below uses it.
  await expect(page.getByText(/your Net Banking User Id is 000734/)).toBeVisible();

  await press(page, "Login");
  await logIn(page, "000734", password);
  // The first login puts several steps before the dashboard, and they have to be passed in this
  // order.
  await press(page, "Skip");
  await page.getByLabel("I agree to the terms and conditions.").check();
  await press(page, "Accept");
  await press(page, "Go To Dashboard");
  await expect(page.getByRole("button", { name: "Search" })).toBeVisible();
});

test("an abandoned registration can't be reopened from the browser's history", async ({ page, code }) => {
  await register(page, code);
  const home = page.getByRole("link", { name: "Home", exact: true });
  // isVisible() answers at once without waiting. That is enough here, since register() has already
  // waited for the password form. The answer is kept because the link may be gone when it is
  // needed again.
  const isDesktop = await home.isVisible();
  if (isDesktop) await home.click();
  else await page.evaluate(() => history.go(-3)); // a phone has no such link: three steps back lead out of the registration
  await expect(page.getByLabel("User ID")).toBeVisible();
  await expect(page).toHaveURL(/index\.html/); // the page has reloaded
  // The way back into the registration depends on how it was left: the link added a step to the
  // history, so Back returns; history.go(-3) moved backwards, so Forward does.
  if (isDesktop) await page.goBack();
  else await page.goForward();
  await expect(page.getByLabel("User ID")).toBeVisible();
  // A count of 0 is also true of a page that is still empty, so the check for the login field has
  // to come first.
  await expect(page.getByLabel("Enter Login Password")).toHaveCount(0);
});

test("a new password is refused if it was used before or contains personal details, until a valid one is entered", async ({
  page,
  code,
}) => {
  const change = async (from: string, to: string) => {
    await page.getByLabel("Current Password").fill(from);
    await page.getByLabel("New Password", { exact: true }).fill(to);
    await page.getByLabel("Re-enter Password").fill(to);
    await press(page, "Submit");
  };
  // A locator is looked up anew at each use, so this one serves both the first and the last
  // change.
  const changed = page.getByText("Your password has been changed");
  await start(page, "retail", code);
  const openForm = async () => {
    await page.getByRole("button", { name: "Options Menu" }).click();
    await page.getByRole("menuitem", { name: "Change Login Password" }).click();
  };
  await openForm();
  await change("Sandbox@1", password);
  await changed.waitFor();

  // A successful change ends the form, so it is opened again. After a refusal it stays open, and
  // change() is simply called once more.
  await openForm();
  // Goes back to the password that was valid until the change above, so the bank must know it as
  // used.
  await change(password, "Sandbox@1");
  await expect(page.getByText("You have already used this password.")).toBeVisible();
  // Contains the first name of the customer who is signed in.
  await change(password, "Asha#Harb0ur");
  // On a phone, the password rules are shown over the form, and the form isn't sent.
  const rules = page.getByRole("dialog", { name: "Password Policy" });
  await expect(page.getByText("The new password contains your personal details.").or(rules)).toBeVisible();
  // isVisible() doesn't wait, but the line above has made sure that either the message or the
  // dialog is there. An open dialog would block the next entry.
  if (await rules.isVisible()) await rules.getByRole("button", { name: "Close Dialog" }).click();
  await change(password, "Light#h0use");
  await expect(changed).toBeVisible();
});
