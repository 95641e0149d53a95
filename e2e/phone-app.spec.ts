import { expect, test } from "./phone-app";
import { logIn } from "./visitor";

test.skip(({ isMobile }) => !isMobile, "There is no such app on a desktop.");

test("the app reaches its bank from the phone's own pages", async ({ page, phone }) => {
  await phone.open();
  await logIn(page, "retail");
  await page.getByRole("button", { name: "Disallow" }).click();
  await expect(page.getByText("Never tell anybody your password")).toBeVisible();
});
