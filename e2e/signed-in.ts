import { expect, type Page } from "@playwright/test";

/** Signs a sample user in without the sign-in page, which has journeys of its own. */
export async function start(page: Page, user: string, code: () => Promise<string>): Promise<void> {
  await page.goto("about:blank"); // the previous user's page may still send requests
  const logIn = (form: Record<string, string>, headers = {}) =>
    page.request.post("/pern/j_security_check", {
      form: { j_username: user, ...form },
      headers: { ...(user.startsWith("admin") && { usertype: "ADMIN" }), ...headers },
    });
  const answer = await logIn({ j_password: "Sandbox@1" });
  if (answer.status() === 417) {
    const { referenceNo } = JSON.parse(answer.headers()["x-challenge"]!);
    await logIn({}, { txninitrefno: referenceNo, otpVal: await code(), "Captcha-param": "" });
  }
  await page.goto("/home.html");
}

/** Opens the first menu entry that the search finds for these words. */
export async function find(page: Page, words: string): Promise<void> {
  await page.getByRole("button", { name: "Options Menu" }).waitFor();
  await page.keyboard.press("Control+K");
  const search = page.getByRole("dialog").getByPlaceholder("Search", { exact: true });
  await search.fill(words);
  const before = page.url();
  await page.keyboard.press("Enter");
  await page.waitForURL((address) => address.href !== before);
  await search.waitFor({ state: "hidden" }); // the results stay until they have faded out, and look like a list's options
}

export async function pick(page: Page, label: string, option: string | RegExp): Promise<void> {
  await page.getByRole("combobox", { name: label }).click();
  await page.getByRole("option", { name: option }).first().click();
}

/** Presses a button of the screen, not the menu's entry of the same name. */
export const press = (page: Page, name: string): Promise<void> =>
  page.getByRole("main").getByRole("button", { name, exact: true }).first().click();

/** Confirms what was reviewed with the code that the bank has just sent. */
export async function giveCode(page: Page, code: () => Promise<string>): Promise<void> {
  await expect(page.getByLabel("One Time Password (OTP)", { exact: true })).toBeFocused();
  await page.keyboard.type(await code());
  await page.keyboard.press("Enter");
}

/** Opens the newest request of a kind from the home page. Its list is next to the kinds on a desktop, and on a separate page on a phone. */
export async function openNewest(page: Page, widget: string, group: string, kind: string, request: string) {
  const box = page.getByRole("region", { name: widget });
  await box.getByText(group, { exact: true }).click();
  const wide = page.viewportSize()!.width > 1000;
  await box.getByRole(wide ? "tab" : "button", { name: new RegExp(`^${kind}`) }).click();
  const row = page.getByRole("row").filter({ hasText: request }).first();
  await row.getByRole("button").first().click();
  await expect(page.getByRole("heading", { name: "Transaction Details" })).toBeVisible();
}
