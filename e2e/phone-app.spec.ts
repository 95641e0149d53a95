import { holdAnswers } from "./late-login";
import { expect, test } from "./phone-app";
import { find, pick, press } from "./signed-in";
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
  await expect(page.getByRole("alert")).toContainText("We can't reach a bank");
  await address.fill(phone.bank);
  await page.getByRole("button", { name: "Config" }).click();
  await logIn(page, "retail");
  await page.getByRole("button", { name: "Disallow" }).click();

  await find(page, "Loan Schedule");
  await press(page, "Download PDF");
  await expect.poll(() => [...phone.files.keys()]).toEqual([expect.stringMatching(/DOCUMENTS\/Repayment Schedule \d+\.pdf$/)]);
  await expect.poll(() => phone.calls.at(-1)!.name).toBe("FileOpener.open");

  const options = page.getByRole("button", { name: "Options Menu" });
  expect((await options.boundingBox())!.y, "it stands below the clock").toBeGreaterThan(48);
  await options.click();
  await page.getByRole("menuitem", { name: "Logout" }).click();
  await expect(page.getByLabel("User ID")).toBeVisible();
});

test("the bank knows who signs in by its app, and gets a document with the name that it has on the phone", async ({ page, phone }) => {
  await phone.open();
  await logIn(page, "retail");
  await page.getByRole("button", { name: "Disallow" }).click();
  await find(page, "Session Summary");
  await expect(page.getByText("Mobile Application").first()).toBeVisible();

  const name = 'ऊर्जा "ढाबा".pdf'; // some of its letters end in the byte of a line's end or a quotation mark, too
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
  expect(uploads).toHaveLength(1);
  const endless = sent.filter(({ connectTimeout, readTimeout }) => connectTimeout !== 120_000 || readTimeout !== 120_000);
  expect(endless, "all others end by themselves").toEqual(uploads);
});

test("a login that was given up signs nobody in once its answer comes, and the next one holds", async ({ page, phone, site }) => {
  const { address, arrived, handOver } = await holdAnswers(site, "/j_security_check");
  const send = phone.answers["CapacitorHttp.request"]!;
  phone.answers["CapacitorHttp.request"] = (call) => send({ ...call, url: call.url!.replace(phone.bank, address) });
  await phone.open();
  await logIn(page, "retail");
  await arrived;
  await page.getByRole("button", { name: "Brimora Bank" }).click();
  await logIn(page, "saver");
  await page.waitForTimeout(1000); // time enough for a login that doesn't wait
  handOver();
  await page.getByRole("button", { name: "Disallow" }).click();
  await find(page, "View Profile");
  await expect(page.getByText("Tara Venkataraghavan Subramanian").first()).toBeVisible();
});

test("nor does one that was given up by the phone's own button, which leads to another page", async ({ page, phone, site }) => {
  await phone.open();
  await logIn(page, "retail");
  await page.getByRole("button", { name: "Disallow" }).click();
  await page.getByRole("button", { name: "Options Menu" }).click();
  await page.getByRole("menuitem", { name: "Logout" }).click();
  const { address, arrived, handOver } = await holdAnswers(site, "/j_security_check");
  const send = phone.answers["CapacitorHttp.request"]!;
  phone.answers["CapacitorHttp.request"] = (call) => send({ ...call, url: call.url!.replace(phone.bank, address) });
  await logIn(page, "retail");
  await arrived;
  await phone.goBack();
  await page.waitForTimeout(1000); // time enough for a page that doesn't wait
  handOver();
  await page.waitForURL(/redirect_url/);
  await phone.open("/home.html");
  await expect(page.getByLabel("User ID")).toBeVisible();
});
