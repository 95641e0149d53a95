/*
 * Signs in to the phone app's pages in a plain browser, without the `phone` fixture and its
 * plug-ins. Each test first enters the test site's own address as the server on the configuration
 * page, then logs in. The first test sets up a PIN in the middle of a first login, and the second
 * checks a request that follows a login, and the way back to the login page.
 */
import { expect, test } from "./journey";

test.use({ userAgent: "Mozilla/5.0 (Linux; Android 15; Pixel 9) AppleWebKit/537.36 Chrome/140.0 Mobile Safari/537.36 quma-mobile" });

test("a new user of the phone app can set up a PIN, and then continues with the next step of the first login", async ({
  page,
  baseURL,
}) => {
  await page.goto("/configuration.html");
  await page.getByLabel("Server URL").fill(baseURL!);
  await page.getByRole("button", { name: "Config" }).click();
  await page.getByLabel("User ID").fill("newcomer");
  await page.getByLabel("Password", { exact: true }).fill("Sandbox@1");
  await page.getByRole("button", { name: "LOGIN", exact: true }).click();
  await page.getByRole("button", { name: "Disallow" }).click();
  await page.getByLabel("Current Password").fill("Sandbox@1");
  await page.getByLabel("New Password").fill("Harb0ur#view");
  await page.getByLabel("Re-enter Password").fill("Harb0ur#view");
  await page.getByRole("button", { name: "Submit" }).click();
  await page.getByRole("radio", { name: "Pin" }).check();
  await page.getByRole("button", { name: "Proceed" }).click();
  // The password was changed a few steps earlier, so the new one has to be given here.
  await page.getByLabel("Enter Password").fill("Harb0ur#view");
  await page.getByRole("button", { name: "Proceed" }).click();
  await page.getByRole("button", { name: "Allow" }).click();
  await page.getByRole("textbox", { name: "Set Login Passcode" }).click();
  await page.keyboard.type("13579");
  await page.getByRole("button", { name: "Proceed" }).click();
  await page.getByRole("textbox", { name: "Confirm Pin" }).click();
  await page.keyboard.type("13579");
  await page.getByRole("button", { name: "Skip" }).click();
  await page.getByRole("button", { name: "Ok" }).click();
  // This button belongs to the first login's next step: setting up a PIN must not end the
  // sequence.
  await expect(page.getByRole("button", { name: "Set Now" })).toBeVisible();
});

test("the phone's app is set up and signs its user in and out", async ({ page, baseURL }) => {
  await page.goto("/configuration.html");
  await page.getByLabel("Server URL").fill(baseURL!);
  await page.getByRole("button", { name: "Config" }).click();
  await page.getByLabel("User ID").fill("retail");
  await page.getByLabel("Password", { exact: true }).fill("Sandbox@1");
  // The wait has to start before the click, or a request sent right after the login could be
  // missed. Its result is awaited further down.
  const me = page.waitForRequest("**/v1/me");
  await page.getByRole("button", { name: "LOGIN", exact: true }).click();
  await page.getByRole("button", { name: "Disallow" }).click();
  // Playwright gives header names in lower case, whatever the app wrote.
  expect((await me).headers()).toHaveProperty("devicekey");
  await expect(page.getByText("Never tell anyone your password")).toBeVisible();
  await page.getByRole("button", { name: "Options Menu" }).click();
  await page.getByRole("menuitem", { name: "Logout" }).click();
  await expect(page).toHaveURL(/index\.html\?module=login/);
  await expect(page.getByLabel("User ID")).toBeVisible();
});
