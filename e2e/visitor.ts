import type { Page } from "@playwright/test";

/** Returns the latest code that the bank has sent for a purpose, or the letters of the latest captcha. */
export async function sent(page: Page, purpose: string): Promise<string> {
  const codes: { purpose: string; code: string }[] = await (await page.request.get("/sandbox/codes.json")).json();
  return codes.find((one) => one.purpose.includes(purpose))!.code;
}

export async function readCaptcha(page: Page): Promise<void> {
  await page.getByAltText("Image Captcha").waitFor();
  await page.getByLabel("Enter Captcha").fill(await sent(page, "captcha"));
}

export async function logIn(page: Page, user: string, password = "Sandbox@1"): Promise<void> {
  await page.getByLabel("User ID").fill(user);
  await page.getByLabel("Password", { exact: true }).fill(password);
  await page.getByRole("button", { name: "LOGIN", exact: true }).click();
}
