import type { Page } from "@playwright/test";
import { expect, test } from "./journey";
import { logIn, readCaptcha, sent } from "./visitor";

/** The header of the signed-in page has the user's own menu. */
const signedIn = (page: Page) => expect(page.getByRole("button", { name: "Options Menu" })).toBeVisible();

test("a customer signs in with a one-time code, and is where the way began", async ({ page }) => {
  await page.goto("/home.html?module=term-deposits");
  await logIn(page, "careful");
  await page.getByText("OTP has been sent").waitFor();
  await page.keyboard.type("000000");
  await expect(page.getByRole("alert").filter({ hasText: "The OTP entered is invalid" })).toBeVisible();
  await page.keyboard.type(await sent(page, "Sign in"));
  await expect(page.getByRole("heading", { name: "Term Deposits" })).toBeVisible();
});

test("a company's maker signs in after a wrong password", async ({ page }) => {
  await page.goto("/");
  await logIn(page, "maker", "guess");
  await expect(page.getByRole("alert").filter({ hasText: "Invalid Username and/or Password" })).toBeVisible();
  await readCaptcha(page);
  await logIn(page, "maker");
  await signedIn(page);
});

test("a page that the browser brings back from its memory has forgotten the password", async ({ page }) => {
  await page.goto("/");
  await page.getByLabel("Password", { exact: true }).fill("Sandbox@1");
  await page.evaluate(() => dispatchEvent(new PageTransitionEvent("pageshow", { persisted: true })));
  await expect(page.getByLabel("Password", { exact: true })).toHaveValue("");
});

test("an administrator signs in at the staff's own page, after misreading the captcha", async ({ page }) => {
  await page.goto("/index.html?module=adminlogin");
  await page.getByAltText("Image Captcha").waitFor();
  await page.getByLabel("Enter Captcha").fill("wrong");
  await logIn(page, "adminmaker");
  await expect(page.getByRole("alert").filter({ hasText: "Invalid Captcha" })).toBeVisible();
  await readCaptcha(page);
  await logIn(page, "adminmaker");
  await signedIn(page);
  await page.waitForLoadState("networkidle"); // the first call after the end learns of it, which mustn't be the old page's
  await page.goto("about:blank");
  await page.request.post("/sandbox/expire");
  await page.goto("/home.html");
  await expect(page.getByRole("status").filter({ hasText: "Your session has expired." })).toBeVisible();
});

test("a new customer changes the password and accepts the terms at the first login, and has done with them", async ({ page }) => {
  await page.request.post("/sandbox/reset"); // a first login comes only once
  await page.goto("/");
  await logIn(page, "newcomer");
  await page.getByLabel("Current Password").fill("Sandbox@1");
  await page.getByLabel("New Password", { exact: true }).fill("Harb0ur#view");
  await page.getByLabel("Re-enter Password").fill("Harb0ur#view");
  await page.getByRole("button", { name: "Submit" }).click();
  await page.getByRole("button", { name: "Skip" }).click();
  await page.getByRole("button", { name: "Accept" }).click();
  await expect(page.getByText("Please accept the terms and conditions")).toBeVisible();
  await page.getByRole("dialog").getByRole("button", { name: "Close" }).click();
  await page.getByLabel("I agree to the terms and conditions.").check();
  await page.getByRole("button", { name: "Accept" }).click();
  await page.getByRole("button", { name: "Go To Dashboard" }).click();
  await expect(page.getByRole("button", { name: "Search" })).toBeVisible(); // only now the whole bank is open
});
