/*
 * Repeats a few journeys with the app behind nginx, to find what the web server's settings would
 * break: large uploads, the way to the payment gateway and back, one-time codes and scripts from
 * other hosts. The extended test replaces baseURL, so relative addresses in this file lead to an
 * nginx that runs for that test. Without nginx, the tests in this file are skipped.
 */
import { nginx } from "../scripts/programs.mjs";
import { test as base, expect } from "./journey";
import { serve } from "./nginx";
import { find, giveCode, pick, press, start } from "./signed-in";
import { logIn } from "./visitor";

/** Serves the app by nginx, with the settings that banks get. */
const test = base.extend({
  // What stands before use prepares the server, and what follows it runs when the test is over.
  // The address is handed out only once nginx answers.
  baseURL: async ({ site }, use) => {
    // Gives a port from 30,000 to 39,999, for example 33,456 for process 123,456. Workers are
    // separate processes, so those that run side by side usually get different ports.
    const port = 30_000 + (process.pid % 10_000);
    const end = serve(port, site);
    // While nothing listens yet, fetch rejects. Turning that into null makes it an ordinary
    // mismatch, so the poll tries again instead of failing.
    await expect.poll(() => fetch(`http://localhost:${port}`).catch(() => null)).toMatchObject({ ok: true });
    await use(`http://localhost:${port}`);
    end();
  },
});
test.skip(!nginx, "There is no nginx on the path.");

test("with the bank's web server settings, a customer can sign in, send a large file and add money to a wallet by the payment gateway", async ({
  page,
}) => {
  await page.goto("/");
  await logIn(page, "saver");
  await find(page, "Mails");
  await press(page, "Compose Mail");
  await pick(page, "Category", "Payments and bills");
  await page.getByLabel("Message").fill("This is what the shop gave me.");
  // Makes 4,000,000 bytes, as each character takes one. nginx refuses bodies over 1 MB unless its
  // settings allow more, so a small file would prove nothing.
  const buffer = Buffer.from("%PDF".padEnd(4_000_000, " ")); // the size of a photo that a phone takes of a document
  await page.getByLabel("Attach File").setInputFiles({ name: "bill.pdf", mimeType: "application/pdf", buffer });
  await press(page, "Send");
  await page.getByRole("dialog", { name: "Message Sent" }).getByRole("button", { name: "Ok", exact: true }).click();

  await find(page, "Wallet");
  await press(page, "Add Money");
  await page.getByRole("radio", { name: "External Sources" }).check();
  await page.getByRole("textbox", { name: "Amount" }).fill("50");
  await press(page, "Review");
  await press(page, "Make Payment");
  await page.getByRole("button", { name: "Pay", exact: true }).click();
  await expect(page.getByText("Transaction Successful")).toBeVisible();
});

test("with the bank's web server settings, a one-time code is accepted", async ({ page, code }) => {
  await start(page, "careful", code);
  await find(page, "Stop Cheque");
  await pick(page, "Select Account Number", "5271");
  await page.getByRole("textbox", { name: "Cheque Number" }).fill("527110");
  await page.getByRole("textbox", { name: "Specify Reason" }).fill("Lost");
  await press(page, "Review");
  await press(page, "Proceed");
  await giveCode(page, code);
  await expect(page.getByText("Your request has been accepted.")).toBeVisible();
});

test("a script from another host loads if the web server's policy allows that host", async ({ page }) => {
  const host = "https://insights.example";
  // The test answers for this host itself with an empty script, so nothing depends on the network.
  await page.route(`${host}/**`, (route) => route.fulfill({ contentType: "text/javascript", body: "" }));
  await page.route("/", async (route) => {
    const response = await route.fetch();
    // Takes the policy out of the real response and keeps the other headers. The host is then put
    // right after script-src, before the sources already listed, so the rest of the policy stays
    // in force.
    const { "content-security-policy": policy = "", ...headers } = response.headers();
    await route.fulfill({
      response,
      headers: { ...headers, "content-security-policy": policy.replace("script-src", `script-src ${host}`) },
    });
  });
  await page.goto("/");
  // addScriptTag rejects when the script can't load, so a policy that still blocked the host would
  // fail here.
  await expect(page.addScriptTag({ url: `${host}/insights.js` })).resolves.toBeTruthy();
});
