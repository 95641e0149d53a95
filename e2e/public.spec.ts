/*
 * Checks that the start page opens without a login, and that choosing Arabic changes its texts and
 * turns its layout from right to left.
 */
import { expect, test } from "./journey";

test("the public page opens", async ({ page }) => {
  await page.goto("/");
  await expect(page.getByRole("button").first()).toBeVisible();
});

test("the public page speaks Arabic, from right to left", async ({ page }) => {
  await page.goto("/");
  await page.getByRole("combobox", { name: "Select Language" }).selectOption("ar");
  await expect(page.locator("html")).toHaveAttribute("dir", "rtl");
  await expect(page.getByText("دخول المستخدم").first()).toBeVisible();
});
