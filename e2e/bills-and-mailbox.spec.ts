/*
 * Follows two exchanges to their visible end: a bill paid by credit card and found in the history,
 * and a mail that reaches the staff and is answered. The mail test changes from customer to staff
 * and back, and carries one attachment from upload to download. On the way it switches to print
 * media twice, to check what would appear on paper.
 */
import { expect, test } from "./journey";
import { find, pick, press, start } from "./signed-in";

test("a biller is added, paid by credit card, and found in the history", async ({ page, code }) => {
  await start(page, "retail", code);
  await find(page, "Add Biller");
  await press(page, "Mobile");
  await pick(page, "Biller Location", "Western Maharashtra");
  await pick(page, "Select Biller", "Sparrow Mobile");
  await page.getByLabel("Biller Nickname").fill("Tablet");
  await page.getByLabel("Customer Name").fill("Asha Verma");
  await page.getByLabel("Mobile Number").fill("9800000413");
  await press(page, "Review");
  await press(page, "Proceed");
  await expect(page.getByText("Biller added successfully.")).toBeVisible();
  await press(page, "View Bills");
  await press(page, "Pay Tablet");
  await page.getByRole("radio", { name: "Credit Cards" }).check();
  await pick(page, "Pay From", /4121/);
  await page.getByLabel("Expiry Date").fill("08/2049");
  await pick(page, "Select Plan", "Talk time");
  await press(page, "Review");
  await press(page, "Proceed");
  await expect(page.getByText("Payment done successfully !")).toBeVisible();
  await press(page, "View Bills");
  await press(page, "Payment History");
  // The test enters no amount, so the 99.50 has to come from the app's own data for this biller
  // and plan.
  await expect(page.getByText("₹ 99.50")).toBeVisible();
});

test("a customer sends a mail with an attachment, and reads the staff's reply", async ({ page, code }) => {
  await start(page, "retail", code);
  await find(page, "Mails");
  await press(page, "Compose Mail");
  await pick(page, "Category", "Payments and bills");
  const message = page.getByLabel("Message");
  // Twenty line breaks make the message tall. A short text would fit its box anyway and prove
  // nothing about printing.
  await message.fill(`I paid this bill twice.${"\n".repeat(20)}Please check.`);
  await page.emulateMedia({ media: "print" });
  // A box that shows its whole text has equal heights, hence 0. With 600 pixels of text in a box
  // of 200, the difference would be 400, and that part would be missing in print.
  expect(await message.evaluate(({ scrollHeight, clientHeight }) => scrollHeight - clientHeight)).toBe(0); // paper doesn't scroll
  // Ends the emulation, so that the next steps meet the screen layout again.
  await page.emulateMedia({ media: null });
  await page.getByLabel("Attach File").setInputFiles({ name: "bill.pdf", mimeType: "application/pdf", buffer: Buffer.from("%PDF") });
  await press(page, "Send");
  await page.getByRole("dialog", { name: "Message Sent" }).getByRole("button", { name: "Ok", exact: true }).click();
  await expect(page.getByRole("heading", { level: 1, name: "Mailbox" })).toBeVisible();
  await page.goForward();
  await page.waitForURL(/page=mailbox-base/); // Forward doesn't reopen the form of a sent mail
  await expect(page.getByLabel("Message", { exact: true })).toBeHidden();
  await expect(page.getByRole("heading", { level: 1, name: "Mailbox" })).toBeVisible();

  await start(page, "adminmaker", code);
  await find(page, "Mails");
  // The category chosen by the customer serves as the mail's title here, and again in the reply as
  // "Re :Payments and bills".
  await press(page, "Payments and bills");
  await page.emulateMedia({ media: "print" });
  await expect(page.getByRole("button", { name: "bill.pdf" })).toBeVisible(); // attachments are also named on paper
  await page.emulateMedia({ media: null });
  const download = page.waitForEvent("download");
  // The wait for the download already exists at this point, and the file must come back under the
  // exact name it was sent with.
  await press(page, "bill.pdf");
  expect((await download).suggestedFilename()).toBe("bill.pdf");
  await press(page, "Reply");
  await page.getByLabel("Message").fill("One of them comes back today.");
  await press(page, "Send");
  await expect(page.getByRole("dialog", { name: "Message Sent" })).toBeVisible();

  await start(page, "retail", code);
  await page.getByRole("button", { name: "Open Mails" }).click();
  await page.getByText("Re :Payments and bills").click();
  await expect(page.getByText("One of them comes back today.")).toBeVisible();
});
