/*
 * Covers a customer's wallet, a tax exemption form and the pages of the bank's partners. The
 * wallet test passes a request for money between two customers and follows the balances on both
 * sides. The tax test reads the same certificate before and after the declaration, so the form is
 * what makes the difference. The partner test goes through outside pages one by one and leaves for
 * last the one that ends the session.
 */
import type { Page } from "@playwright/test";
import { expect, test } from "./journey";
import { find, pick, press, start } from "./signed-in";

test("a customer adds money to a wallet and requests some from another customer, who pays it", async ({ page, code }) => {
  await start(page, "saver", code);
  await find(page, "Wallet");
  await press(page, "Add Money");
  await page.getByRole("textbox", { name: "Amount" }).fill("500");
  await press(page, "Review");
  await press(page, "Confirm");
  // The wallet must start with 1,180.00 for this to hold: 1,180 + 500 = 1,680. A change to the
  // sandbox's opening balance breaks this figure and the last one.
  await expect(page.getByRole("main")).toContainText("₹ 1,680.00");
  await find(page, "Wallet");
  await press(page, "Request");
  await page.getByRole("textbox", { name: "From", exact: true }).fill("asha.verma@example.com");
  await page.getByRole("textbox", { name: "Amount" }).fill("77.50");
  await press(page, "Send Request");
  await press(page, "Confirm");
  await expect(page.getByText("Your request has been sent successfully.")).toBeVisible();

  await start(page, "retail", code);
  await find(page, "Wallet");
  // Other requests may be listed too, so Pay is looked for only within the group that shows this
  // amount.
  const asked = page.getByRole("group").filter({ hasText: "₹ 77.50" });
  await asked.getByRole("button", { name: "Pay" }).click();
  await press(page, "Confirm");
  // The payer is left with 1,243.00 after giving 77.50, so this wallet held 1,320.50 before.
  await expect(page.getByRole("main")).toContainText("₹ 1,243.00");

  await start(page, "saver", code);
  await find(page, "Wallet");
  // The requester's balance rises only once the request is paid: 1,680.00 + 77.50 = 1,757.50.
  await expect(page.getByText("₹ 1,757.50")).toBeVisible();
});

/** Checks the tax that the bank has deducted from this year's interest, as shown on the TDS certificate. */
async function expectTax(page: Page, tax: RegExp) {
  await find(page, "TDS Certificate");
  await pick(page, "Select Financial Year", /^\d{4}-\d{4}$/); // the newest is the first
  await press(page, "View");
  // The figure has no label of its own that the test could use, so it is found as the element that
  // follows the caption.
  await expect(page.getByText("Sum of Tax Paid (INR Equivalent)", { exact: true }).locator("xpath=following-sibling::*")).toHaveText(tax);
}

test("after a tax exemption declaration, the bank deducts no tax from that year's interest", async ({ page, code }) => {
  // On 1 April, no tax has been deducted yet.
  if (new Date().getMonth() === 3) await page.request.post("/sandbox/clock", { form: { days: 1 } });
  await start(page, "retail", code);
  // Any digit other than zero will do, because the amount depends on the day of the run. Without
  // this check, the zero at the end could have been there from the start.
  await expectTax(page, /[1-9]/);
  await find(page, "Tax Exemption Form 15G/H");
  await pick(page, "5. Exemption Type", /15G/);
  await pick(page, "Last Assessment Year", /^\d{4}/);
  await page.getByRole("textbox", { name: "8. Estimated Income" }).fill("20000");
  await page.getByRole("textbox", { name: "9. Estimated Total Income" }).fill("90000");
  await page.getByRole("textbox", { name: "Place" }).fill("Pune");
  await page.getByRole("radio", { name: "No", exact: true }).check();
  await page.getByRole("checkbox", { name: "Select all" }).check();
  await press(page, "Review");
  await press(page, "Proceed");
  await expect(page.getByText("Your request for Form 15G/H has been submitted successfully")).toBeVisible();
  // The anchors matter: without them, an amount that merely contains this text would pass.
  await expectTax(page, /^₹ 0.00$/);
});

test("partners' pages open in a new window or within the page, and one of them ends the bank's session", async ({ page, code }) => {
  await start(page, "retail", code);
  const opened = async (entry: string, text: string) => {
    // Starts to wait before the entry is pressed, so a window that opens quickly isn't missed. The
    // promise is awaited only after Proceed has been confirmed.
    const popup = page.waitForEvent("popup");
    await press(page, entry);
    await page.getByRole("dialog").getByRole("button", { name: "Proceed" }).click();
    const portal = await popup;
    await expect(portal.getByRole("heading", { name: text })).toBeVisible();
    await portal.close();
  };
  await find(page, "AADHAAR Seeding");
  await opened("Click here for AADHAAR Seeding/Authentication", "Outside page: REDIRECTION_AADHAR");
  await find(page, "NPS Registration");
  await opened("Click here to open NPS Account", "Outside page: REDIRECTION_NPS");
  // These two appear in a frame within the bank's page, so there is no new window to wait for.
  for (const [entry, portal] of [
    ["Sukanya Samriddhi", "OMNI_FORM"],
    ["PM Bima Yojana", "PMJJY_FORM"],
  ] as const) {
    await find(page, entry);
    await expect(page.frameLocator("main iframe").getByRole("heading", { name: `Outside page: ${portal}` })).toBeVisible();
  }
  await page.goBack(); // leaves the partner's page instead of going back within it
  // The loop opened this screen first and the other one second, so one step back must lead here.
  await expect(page.getByRole("heading", { name: "Sukanya Samriddhi Yojana (SSY)" })).toBeVisible();
  await find(page, "Add On Services");
  await opened("Click here to apply for locker", "Outside page: NEW_BUSINESS");
  // Checked on the bank's own page after the partner's window has closed: the login button shows
  // that the customer is signed out.
  await expect(page.getByRole("button", { name: "LOGIN", exact: true })).toBeVisible();
});
