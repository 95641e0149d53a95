/*
 * Follows people who reach the bank from outside: visitors who look at products or search for a
 * branch, and customers whom another app sends to approve a request. The first three tests need no
 * login, while the last one logs in once and keeps that session for a second request.
 */
import { expect, test } from "./journey";
import { logIn } from "./visitor";

test("a visitor gets from the login page to the products, and to the application for one", async ({ page }) => {
  await page.goto("/");
  await page.getByRole("button", { name: "Products", exact: true }).click();
  await page.getByRole("heading", { name: "Welcome To Brimora Bank" }).waitFor();
  // False if anything makes the page wider than the window, e.g. a content width of 430 in a
  // window of 412.
  expect(await page.evaluate(() => document.documentElement.scrollWidth <= innerWidth)).toBe(true);
  await page.getByRole("button", { name: /^Savings Account/ }).click();
  await page.getByRole("button", { name: /^Everyday Savings/ }).click();
  await page.getByRole("button", { name: "Apply for this account online" }).first().click();
  await expect(page.getByRole("heading", { name: "What to expect" })).toBeVisible();
});

test("the public home opens by its address, and leads to the login", async ({ page }) => {
  await page.goto("/index.html?module=pre-login");
  await page.getByRole("button", { name: "Products", exact: true }).click();
  await page.getByRole("heading", { name: "Products", exact: true }).waitFor();
  // A reload leads from the products to the welcome page, and going back afterwards must end there
  // too.
  await page.reload();
  await page.getByRole("heading", { name: "Welcome To Brimora Bank" }).waitFor();
  await page.goBack();
  await expect(page.getByRole("heading", { name: "Welcome To Brimora Bank" })).toBeVisible();
  await page.getByRole("button", { name: "Login", exact: true }).click();
  await expect(page.getByLabel("User ID")).toBeVisible();
});

test("the nearest branch is found on the map, with its hours", async ({ page, context }) => {
  // Set before the page opens, so that the permission and the position are there when it asks for
  // them.
  await context.grantPermissions(["geolocation"]);
  await context.setGeolocation({ latitude: 18.529, longitude: 73.87 });
  await page.goto("/");
  await page.getByRole("button", { name: "ATM & Branch" }).click();
  await page.getByRole("button", { name: "Show nearest ATM / Branches" }).click();
  await expect(page.getByRole("button", { name: "View Details" })).toHaveCount(1);
  await page.getByRole("region", { name: "Map" }).getByRole("button", { name: "Pune Main Branch" }).click();
  await expect(page.getByRole("dialog").getByText("12 Station Road")).toBeVisible();
  await page.keyboard.press("Escape");
  await page.getByRole("button", { name: "View Details" }).click();
  await expect(page.getByText("09:30 - 13:30, 14:30 - 17:00")).toBeVisible();
});

test("a customer sent by another app logs in, allows or denies access, and is sent back", async ({ page }) => {
  // Slashes and equals signs have a meaning in addresses, so the state is encoded: for "C-1001" it
  // is "st/C-1001==", sent as "st%2FC-1001%3D%3D".
  const request = (id: string) =>
    `/home.html?homeModule=open-banking&homeComponent=authorize-consent&consentId=${id}&state=${encodeURIComponent(`st/${id}==`)}`;
  await page.goto(request("C-1001"));
  await logIn(page, "retail");
  await expect(page.getByRole("checkbox").first()).toBeVisible();
  // The other app's request has to survive a reload after the login.
  await page.reload();
  await page.getByRole("checkbox").first().click();
  await page.getByRole("button", { name: "Allow" }).click();
  await expect(page.getByRole("row", { name: "code grant-C-1001" })).toBeVisible();
  // There is no login this time, since the session from the first request is still valid.
  await page.goto(request("C-1002"));
  await page.getByRole("button", { name: "Deny" }).click();
  await expect(page.getByRole("row", { name: "error access_denied" })).toBeVisible();
});
