import type { Page } from "@playwright/test";
import { expect, test } from "./journey";
import { find, pick, press, start } from "./signed-in";

const agree = (page: Page) => page.getByRole("checkbox", { name: /I agree/ }).check();

/** Lets a day pass, since orders are carried out at its end. */
async function dayPasses(page: Page): Promise<void> {
  await page.request.post("/sandbox/clock", { form: { days: "1" } });
}

async function choose(page: Page, row: RegExp, action: string): Promise<void> {
  await page
    .getByRole("row", { name: row })
    .first()
    .getByRole("button", { name: /^Actions for/ })
    .click();
  await page.getByRole("menuitem", { name: action, exact: true }).click();
}

/** Confirms a purchase although the fund's risk is higher than the customer's profile allows. */
const buyAllTheSame = (page: Page) => page.getByRole("dialog").getByRole("button", { name: "Yes" }).click();

async function placeOrders(page: Page): Promise<void> {
  await press(page, "Proceed to Checkout");
  await press(page, "Confirm");
}

test("a customer opens an investment account, buys a fund, sells and switches parts of it, and sees the capital gains", async ({
  page,
  code,
}) => {
  await start(page, "retail", code);
  await find(page, "Open Investment Account");
  await press(page, "Open an investment account");
  await pick(page, "Gender", "Female");
  await pick(page, "Personal Id", "PAN");
  await page.getByLabel("Personal Id Number").fill("ABCPV1234A");
  await page.getByLabel("Tax Id").fill("ABCPV1234A");
  await page.getByLabel("Spouse/Father's Name").fill("Rohan Verma");
  await page.getByLabel("Mother's Name").fill("Lata Rao");
  await press(page, "Next");
  await expect(page.getByLabel("City")).toHaveValue(/\w/);
  await press(page, "Next");
  await press(page, "Next"); // without a nominee
  await pick(page, "Address Type", "Permanent");
  await pick(page, "Nationality", /^Indian$/);
  await pick(page, "Country of Birth", /^India$/);
  await page.getByLabel("Place within Country of Birth").fill("Pune");
  await page.getByLabel("Gross Annual Income").fill("1800000");
  await page.getByLabel("Occupation").fill("Engineer");
  await page.getByLabel("Source of Wealth/Income").fill("Salary");
  await pick(page, "Country of Tax Residence", /^India$/);
  await pick(page, "Tax Identification Document", "PAN");
  await page.getByLabel("Tax Identification No.").fill("ABCPV1234A");
  await press(page, "Done");
  await press(page, "Review");
  await page.getByRole("dialog").getByRole("button").last().click();
  await press(page, "Review");
  await press(page, "Proceed");
  await expect(page.getByText("Account Opened Successfully !!")).toBeVisible();
  const shown = await page
    .getByText(/^x+\d{4}$/)
    .first()
    .textContent();
  const account = new RegExp(shown!.slice(-4));

  await press(page, "Purchase Mutual Fund");
  await choose(page, /Banyan Tree Large Cap/, "Buy (One Time)");
  await pick(page, "Investment Account", account);
  await pick(page, "Folio", "New Folio");
  await page.getByLabel("Order Amount").fill("20000");
  await agree(page);
  await press(page, "Submit");
  await buyAllTheSame(page);
  await press(page, "Confirm");
  await expect(page.getByRole("row", { name: /Banyan Tree Large Cap.*Success/ })).toBeVisible();
  await dayPasses(page);

  await find(page, "Redeem Mutual Fund");
  await pick(page, "Investment Account", account);
  await press(page, "Search");
  await choose(page, /Large Cap/, "Redeem");
  await page.getByLabel("Units to Redeem").fill("10");
  await agree(page);
  await press(page, "Submit");
  await press(page, "Confirm");
  await expect(page.getByRole("row", { name: /Large Cap.*Success/ })).toBeVisible();
  await find(page, "Switch Mutual");
  await pick(page, "Investment Account", account);
  await pick(page, "Fund House", "Banyan");
  await pick(page, "Scheme Name", "Large Cap");
  await pick(page, "Folio", /^\d+$/);
  await press(page, "Next");
  await pick(page, "Fund House", "Banyan");
  await pick(page, "Fund Category", "Debt");
  await pick(page, "Scheme Name", "Liquid");
  await pick(page, "Destination Folio", /^\d+$/);
  await page.getByLabel("Units", { exact: true }).last().fill("12.5");
  await agree(page);
  await press(page, "Submit");
  await press(page, "Confirm");
  await expect(page.getByRole("row", { name: /Liquid.*Large Cap.*Success/ })).toBeVisible();
  await dayPasses(page);

  await find(page, "Capital Gain");
  await pick(page, "Investment Account", account);
  await press(page, "Search");
  for (const [units, gain] of [
    ["12.5", "₹ 9.88"],
    ["10", "₹ 7.90"],
  ] as const)
    await expect(page.getByRole("row", { name: /Large Cap/ }).filter({ hasText: gain })).toContainText(units);
});

test("if the bank refuses one of three orders, only that one is placed again", async ({ page, code }) => {
  await start(page, "retail", code);
  await find(page, "Purchase Mutual");
  const order = async (fund: RegExp, amount: string, button = "Buy Another Fund") => {
    await choose(page, fund, "Buy (One Time)");
    await pick(page, "Investment Account", /4132/);
    await pick(page, "Folio", "New Folio");
    await page.getByLabel("Order Amount").fill(amount);
    await agree(page);
    await press(page, button);
    if (!String(fund).includes("Bond")) await buyAllTheSame(page);
  };
  await order(/Large Cap/, "2000");
  await order(/Corporate Bond/, "90000000");
  await order(/Global Technology/, "3000", "Submit");
  await placeOrders(page);
  await expect(page.getByRole("row", { name: /Large Cap.*Success/ })).toBeVisible();
  await expect(page.getByRole("row", { name: /Corporate Bond.*Failed.*balance is too low/ })).toBeVisible();
  await expect(page.getByRole("row", { name: /Global Technology.*Success/ })).toBeVisible();

  await press(page, "Check Failed Orders");
  await choose(page, /Corporate Bond/, "Edit");
  await page.getByLabel("Order Amount").fill("4000");
  await press(page, "Save");
  await placeOrders(page);
  await expect(page.getByRole("row", { name: /Corporate Bond.*Success/ })).toBeVisible();

  await find(page, "Order Status");
  await pick(page, "Investment Account", /4132/);
  await press(page, "Search");
  for (const amount of ["2,000.00", "4,000.00", "3,000.00"]) await expect(page.getByRole("row").filter({ hasText: amount })).toHaveCount(1);
});
