/*
 * Runs the app's pages on a simulated phone and checks what passes between them, the phone and the
 * bank. The `phone` fixture answers the app's plug-in calls: tests change its settings before
 * `open`, replace entries of `answers` to redirect requests, and read `files` and `calls` to see
 * what the app did. The last two tests hold back the response to a login, cancel that login, and
 * release the response later.
 */
import { holdAnswers } from "./hold-answers";
import { expect, test } from "./phone-app";
import { find, pick, press } from "./signed-in";
import { logIn } from "./visitor";

test.skip(({ isMobile }) => !isMobile, "There is no such app on a desktop.");

test("the phone app connects to its bank, signs in, saves a document, and keeps its header below the phone's clock", async ({
  page,
  phone,
}) => {
  // The fixture starts with a stored bank address, so the settings must be emptied before `open`
  // for the app to ask for one.
  phone.preferences.clear();
  phone.preferences.set("SERVER_TYPE", "NONTLV"); // left by an older version, which accepted any address
  await phone.open();
  await page.getByRole("link", { name: "Set up the app" }).click();
  const address = page.getByLabel("Server URL");
  await address.fill(phone.bank.replace("bank.", "bnak."));
  await page.getByRole("button", { name: "Config" }).click();
  await expect(page.getByRole("alert")).toContainText("We can't reach a bank");
  await address.fill(phone.bank);
  await page.getByRole("button", { name: "Config" }).click();
  await logIn(page, "retail");
  await page.getByRole("button", { name: "Disallow" }).click();

  await find(page, "Loan Schedule");
  await press(page, "Download PDF");
  await expect.poll(() => [...phone.files.keys()]).toEqual([expect.stringMatching(/DOCUMENTS\/Repayment Schedule \d+\.pdf$/)]);
  // The fixture defines no answer for this call, so it just records it and reports success.
  await expect.poll(() => phone.calls.at(-1)!.name).toBe("FileOpener.open");

  const options = page.getByRole("button", { name: "Options Menu" });
  expect((await options.boundingBox())!.y, "the button is below the phone's clock").toBeGreaterThan(48);
  await options.click();
  await page.getByRole("menuitem", { name: "Logout" }).click();
  await expect(page.getByLabel("User ID")).toBeVisible();
});

test("the bank recognises a login from the phone app, and receives a document with the name that it has on the phone", async ({
  page,
  phone,
}) => {
  await phone.open();
  await logIn(page, "retail");
  await page.getByRole("button", { name: "Disallow" }).click();
  await find(page, "Session Summary");
  await expect(page.getByText("Mobile Application").first()).toBeVisible();

  // The phone writes one byte per character of a name: ऊ (U+090A) becomes 0A, a line feed, and ढ
  // (U+0922) becomes 22, a quotation mark. Sent as it is, the name would break the header of its
  // part of the form.
  const name = 'ऊर्जा "ढाबा".pdf'; // the last byte of some of its letters is that of a line end or a quotation mark
  await find(page, "Mails");
  await press(page, "Compose Mail");
  await pick(page, "Category", "Payments and bills");
  await page.getByLabel("Message").fill("Here is the bill.");
  await page.getByLabel("Attach File").setInputFiles({ name, mimeType: "application/pdf", buffer: Buffer.from("%PDF") });
  await press(page, "Send");
  await page.getByRole("dialog", { name: "Message Sent" }).getByRole("button", { name: "Ok", exact: true }).click();
  await page.getByText("Sent Mail", { exact: true }).click();
  await press(page, "Payments and bills");
  await expect(page.getByRole("button", { name })).toBeVisible();

  const sent = phone.calls.filter((call) => call.name === "CapacitorHttp.request").map(({ options }) => options);
  const uploads = sent.filter(({ dataType }) => dataType === "formData");
  // Without this check, the comparison below would also pass if both lists were empty.
  expect(uploads).toHaveLength(1);
  const endless = sent.filter(({ connectTimeout, readTimeout }) => connectTimeout !== 120_000 || readTimeout !== 120_000);
  expect(endless, "all requests except uploads have a time limit").toEqual(uploads);
});

test("a cancelled login stays cancelled when its response arrives, and the next user's login stays valid", async ({
  page,
  phone,
  site,
}) => {
  const { address, arrived, handOver } = await holdAnswers(site, "/j_security_check");
  // Has to be read before the entry is replaced, or the new function would call itself. The new
  // one swaps the bank's address for `address` first, so this one finds nothing left to replace
  // and sends the request there.
  const send = phone.answers["CapacitorHttp.request"]!;
  phone.answers["CapacitorHttp.request"] = (call) => send({ ...call, url: call.url!.replace(phone.bank, address) });
  await phone.open();
  await logIn(page, "retail");
  // Cancelling any earlier could stop the login before it is sent, and no late response would
  // follow.
  await arrived;
  await page.getByRole("button", { name: "Brimora Bank" }).click();
  await logIn(page, "saver");
  await page.waitForTimeout(1000); // long enough for a second login that wrongly doesn't wait for the first
  handOver();
  await page.getByRole("button", { name: "Disallow" }).click();
  await find(page, "View Profile");
  await expect(page.getByText("Tara Venkataraghavan Subramanian").first()).toBeVisible();
});

test("a login that is cancelled by the phone's Back button, which opens another page, stays cancelled", async ({ page, phone, site }) => {
  await phone.open();
  await logIn(page, "retail");
  await page.getByRole("button", { name: "Disallow" }).click();
  await page.getByRole("button", { name: "Options Menu" }).click();
  await page.getByRole("menuitem", { name: "Logout" }).click();
  // Set up after the first logout, so that only the second login is held.
  const { address, arrived, handOver } = await holdAnswers(site, "/j_security_check");
  const send = phone.answers["CapacitorHttp.request"]!;
  phone.answers["CapacitorHttp.request"] = (call) => send({ ...call, url: call.url!.replace(phone.bank, address) });
  await logIn(page, "retail");
  await arrived;
  await phone.goBack();
  await page.waitForTimeout(1000); // long enough for a page that wrongly doesn't wait for the login's response
  handOver();
  await page.waitForURL(/redirect_url/);
  await phone.open("/home.html");
  await expect(page.getByLabel("User ID")).toBeVisible();
});
