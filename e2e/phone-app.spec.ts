import { expect, test } from "./phone-app";
import { find, press } from "./signed-in";
import { logIn } from "./visitor";

test.skip(({ isMobile }) => !isMobile, "There is no such app on a desktop.");

test("the app is connected to its bank, signs in below the phone's clock, and keeps a document", async ({ page, phone }) => {
  phone.preferences.clear();
  phone.preferences.set("SERVER_TYPE", "NONTLV"); // as a version has left it that took any address
  await phone.open();
  await page.getByRole("link", { name: "Set up the app" }).click();
  const address = page.getByLabel("Server URL");
  await address.fill(phone.bank.replace("bank.", "bnak."));
  await page.getByRole("button", { name: "Config" }).click();
  await expect(page.getByRole("alert")).toContainText("No bank answers");
  await address.fill(phone.bank);
  await page.getByRole("button", { name: "Config" }).click();
  await logIn(page, "retail");
  await page.getByRole("button", { name: "Disallow" }).click();

  await find(page, "Loan Schedule");
  await press(page, "Download PDF");
  await expect.poll(() => [...phone.files.keys()]).toEqual([expect.stringMatching(/DOCUMENTS\/Repayment Schedule \d+\.pdf$/)]);

  const options = page.getByRole("button", { name: "Options Menu" });
  expect((await options.boundingBox())!.y, "it stands below the clock").toBeGreaterThan(48);
  await options.click();
  await page.getByRole("menuitem", { name: "Logout" }).click();
  await expect(page.getByLabel("User ID")).toBeVisible();
});
