import type { Page } from "@playwright/test";
import { expect, test } from "./journey";
import { find, press } from "./signed-in";

test.use({ userAgent: "Mozilla/5.0 (Linux; Android 15; Pixel 9) AppleWebKit/537.36 Chrome/140.0 Mobile Safari/537.36 quma-mobile" });

test.skip(({ isMobile }) => !isMobile, "There is no such app on a desktop.");

/** Signs in on a phone that was just set up, and chooses how to do so from now on. */
async function choose(page: Page, site: string, method: string): Promise<void> {
  await page.goto("/configuration.html");
  await page.getByLabel("Server URL").fill(site);
  await page.getByRole("button", { name: "Config" }).click();
  await page.getByLabel("User ID").fill("retail");
  await page.getByLabel("Password", { exact: true }).fill("Sandbox@1");
  await page.getByLabel("Enable Alternate Login").check();
  await page.getByRole("button", { name: "LOGIN", exact: true }).click();
  await page.getByRole("button", { name: "Disallow" }).click();
  await page.getByRole("radio", { name: method }).check();
  await press(page, "Proceed");
  await page.getByLabel("Enter Password").fill("Sandbox@1");
  await press(page, "Proceed");
  await page.getByRole("button", { name: "Allow", exact: true }).click();
}

async function signOut(page: Page): Promise<void> {
  await page.getByRole("button", { name: "Options Menu" }).click();
  await page.getByRole("menuitem", { name: "Logout" }).click();
}

async function typePin(page: Page, button: string): Promise<void> {
  await page.getByRole("button", { name: button }).click();
  await expect(page.getByRole("textbox").first()).toBeFocused();
  await page.keyboard.type("13579");
}

test("a PIN signs in until its phone is taken back", async ({ page, site }) => {
  await choose(page, site, "Pin");
  await expect(page.getByRole("textbox").first()).toBeFocused();
  await page.keyboard.type("13579");
  await press(page, "Proceed");
  await expect(page.getByLabel("Confirm Pin 1")).toBeFocused();
  await page.keyboard.type("13579");
  await press(page, "Skip");
  await press(page, "Ok");
  await signOut(page);

  await typePin(page, "Login with Pin");
  await page.getByRole("button", { name: "Options Menu" }).waitFor();
  await find(page, "Security Settings");
  await press(page, "Alternate Login");
  await page.getByRole("switch", { name: "Android Devices" }).uncheck();
  await expect(page.getByRole("switch", { name: "Android Devices" })).toBeDisabled();
  await signOut(page);
  await typePin(page, "Login with Pin");
  await expect(page.getByRole("alert")).toBeVisible();
});

test("a pattern signs in", async ({ page, site }) => {
  const draw = async () => {
    for (const dot of [1, 4, 7, 8]) await page.getByRole("button", { name: `Dot ${dot}` }).press("Space");
    await page.getByRole("button", { name: "Dot 8" }).press("Enter");
  };
  await choose(page, site, "Pattern");
  await draw();
  await press(page, "Proceed");
  await expect(page.getByRole("heading", { name: "Confirm Pattern" })).toBeVisible();
  await draw();
  await press(page, "Proceed");
  await press(page, "Ok");
  await signOut(page);
  await page.getByRole("button", { name: "Login with Pattern" }).click();
  await draw();
  await expect(page.getByRole("button", { name: "Options Menu" })).toBeVisible();
});
