import { expect, test } from "./journey";
import { find } from "./signed-in";

test("a customer signs in and stops a cheque, each with a code", async ({ page, code }) => {
  await page.goto("/");
  await page.getByLabel("User ID").fill("careful");
  await page.getByLabel("Password", { exact: true }).fill("Sandbox@1");
  await page.getByRole("button", { name: "LOGIN", exact: true }).click();
  await expect(page.getByLabel("One Time Password (OTP) 1")).toBeFocused();
  await page.keyboard.type(await code());
  await expect(page).toHaveURL(/home/);

  await find(page, "Stop Cheque");
  await page.getByRole("combobox", { name: "Select Account Number" }).click();
  await page.getByRole("option", { name: "5271" }).click();
  await page.getByRole("textbox", { name: "Cheque Number" }).fill("527110");
  await page.getByRole("textbox", { name: "Specify Reason" }).fill("Lost");
  await page.getByRole("button", { name: "Review" }).click();
  await page.getByRole("button", { name: "Proceed" }).click();

  const verification = page.getByRole("dialog", { name: "Verification" });
  await expect(verification.getByLabel("One Time Password (OTP) 1")).toBeFocused();
  if (page.viewportSize()!.width > 768) await page.mouse.click(3, 3); // beside the dialog
  await expect(verification.getByLabel("One Time Password (OTP) 1")).toBeFocused();
  await page.keyboard.press("Escape");
  await expect(page.getByRole("button", { name: "Proceed" })).toBeFocused();
  await page.keyboard.press("Enter");
  await expect(verification.getByLabel("One Time Password (OTP) 1")).toBeFocused();
  await page.keyboard.type("000000");
  await page.keyboard.press("Enter");
  await expect(verification.getByRole("alert")).toHaveText("What was entered is wrong or no longer valid.");
  await page.keyboard.type(await code());
  await page.keyboard.press("Enter");
  await expect(page.getByText("Your request has been accepted.")).toBeVisible();
});
