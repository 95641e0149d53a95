import { expect, test } from "./journey";

test("the public page opens", async ({ page }) => {
  await page.goto("/");
  await expect(page.getByRole("button").first()).toBeVisible();
});
