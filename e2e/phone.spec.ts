import { expect, test } from "./journey";

test.use({ userAgent: "Mozilla/5.0 (Linux; Android 15; Pixel 9) AppleWebKit/537.36 Chrome/140.0 Mobile Safari/537.36 quma-mobile" });

test("the phone's app is set up and signs its user in and out", async ({ page, baseURL }) => {
  await page.goto("/configuration.html");
  await page.getByLabel("Server URL").fill(baseURL!);
  await page.getByRole("button", { name: "Config" }).click();
  await page.getByLabel("User ID").fill("retail");
  await page.getByLabel("Password", { exact: true }).fill("Sandbox@1");
  const me = page.waitForRequest("**/v1/me");
  await page.getByRole("button", { name: "LOGIN", exact: true }).click();
  await page.getByRole("button", { name: "Disallow" }).click();
  expect((await me).headers()).toHaveProperty("devicekey");
  await expect(page.getByText("Never tell anybody your password")).toBeVisible();
  await page.getByRole("button", { name: "Options Menu" }).click();
  await page.getByRole("menuitem", { name: "Logout" }).click();
  await expect(page).toHaveURL(/index\.html\?module=login/);
  await expect(page.getByLabel("User ID")).toBeVisible();
});
