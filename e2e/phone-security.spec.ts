import type { Page } from "@playwright/test";
import { expect, test } from "./journey";
import { find, press } from "./signed-in";

test.use({ userAgent: "Mozilla/5.0 (Linux; Android 15; Pixel 9) AppleWebKit/537.36 Chrome/140.0 Mobile Safari/537.36 quma-mobile" });

test.skip(({ isMobile }) => !isMobile, "There is no such app on a desktop.");

/** Signs in on a phone that was just set up, and asks for another way to do so. */
async function begin(page: Page, site: string, user: string): Promise<void> {
  await page.goto("/configuration.html");
  await page.getByLabel("Server URL").fill(site);
  await page.getByRole("button", { name: "Config" }).click();
  await page.getByLabel("User ID").fill(user);
  await page.getByLabel("Password", { exact: true }).fill("Sandbox@1");
  await page.getByLabel("Enable Alternate Login").check();
  await page.getByRole("button", { name: "LOGIN", exact: true }).click();
  await page.getByRole("button", { name: "Disallow" }).click();
}

/** Signs in on a phone that was just set up, and chooses how to do so from now on. */
async function choose(page: Page, site: string, method: string): Promise<void> {
  await begin(page, site, "retail");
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

async function typePin(page: Page, button: string, pin = "13579"): Promise<void> {
  await page.getByRole("button", { name: button }).click();
  await expect(page.getByRole("textbox").first()).toBeFocused();
  await page.keyboard.type(pin);
}

test("a PIN signs in until its phone is taken back", async ({ page, site }) => {
  await choose(page, site, "Pin");
  await expect(page.getByRole("textbox").first()).toBeFocused();
  await page.keyboard.type("13579");
  await press(page, "Proceed");
  await expect(page.getByLabel("Confirm Pin")).toBeFocused();
  await page.keyboard.type("13579");
  await press(page, "Skip");
  await press(page, "Ok");
  await signOut(page);

  await typePin(page, "Login with Pin", "13570");
  await expect(page.getByRole("alert")).toBeVisible();
  await page.keyboard.type("13579");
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
  for (const dot of [3, 6, 9, 8]) await page.getByRole("button", { name: `Dot ${dot}` }).press("Space");
  await page.keyboard.press("Enter");
  await expect(page.getByRole("alert")).toBeVisible();
  await expect(page.getByRole("button", { name: "Dot 8" }), "the next try begins where the last has ended").toBeFocused();
  await draw();
  await expect(page.getByRole("button", { name: "Options Menu" })).toBeVisible();
});

test("a new customer takes the first steps, and still gets the other way to sign in", async ({ page, site }) => {
  await page.request.post("/sandbox/reset"); // a first login comes only once
  await begin(page, site, "newcomer");
  await page.getByLabel("Current Password").fill("Sandbox@1");
  await page.getByLabel("New Password", { exact: true }).fill("Harb0ur#view");
  await page.getByLabel("Re-enter Password").fill("Harb0ur#view");
  await press(page, "Submit");
  await press(page, "Skip");
  await page.getByRole("dialog").getByRole("button", { name: "Close" }).click();
  await page.getByLabel("I agree to the terms and conditions.").check();
  await press(page, "Accept");
  await press(page, "Go To Dashboard");
  await expect(page.getByText("Do you wish to setup Alternate Login?")).toBeVisible();
});
