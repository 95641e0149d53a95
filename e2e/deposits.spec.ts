import { expect, test } from "./journey";
import { find, pick, press, start } from "./signed-in";

test("a deposit is opened, has a receipt, and is partially redeemed", async ({ page, code }) => {
  await start(page, "saver", code);
  await find(page, "Open New Term Deposit");
  await pick(page, "Deposit Category", "Cumulative Deposit");
  await pick(page, "Choose Deposit Type", "444 Days Deposit");
  await pick(page, "Account to be Debited", /8151/);
  await page.getByLabel("Deposit Amount").fill("50000");
  await pick(page, "Maturity Instruction", "Renew Principal and Interest");
  await press(page, "Review");
  await press(page, "Proceed");
  await press(page, "Go To Account Details");
  await expect(page.getByText("7.4%")).toBeVisible();
  const chosen = page.getByRole("combobox", { name: "Select Account" });
  await expect(chosen).toHaveValue(/\d{4}$/);
  const number = await chosen.inputValue();

  await find(page, "Print/Download TD Receipt");
  await press(page, number);
  const print = page.getByRole("button", { name: "PRINT", exact: true });
  await expect(print).toBeVisible();
  await page.emulateMedia({ media: "print" });
  await expect(print).toBeHidden(); // not printed
  await page.emulateMedia({ media: null });

  await find(page, "Partial Redeem Term Deposit");
  await press(page, number);
  await page.getByLabel("Redemption Amount").fill("20000");
  await page.getByLabel("Credit Account Number", { exact: true }).fill("100400008154");
  await page.getByLabel("Confirm Credit Account Number").fill("100400008154");
  await press(page, "Review");
  await press(page, "Proceed");
  await press(page, "Go To Account Details");
  await expect(page.getByText("₹ 30,000.00").first()).toBeVisible();
  await find(page, "View/Download Account Statement");
  await pick(page, "Select Account", /8154/);
  await expect(page.getByText(`444 Days Deposit ${number}`)).toBeVisible();
});

test("an instalment in arrears is paid", async ({ page, code }) => {
  await start(page, "saver", code);
  await find(page, "Payment of RD");
  await press(page, "xxxxxxxx8221");
  await pick(page, "Source Account", /8151/);
  await page.getByLabel("Amount", { exact: true }).fill("1500");
  await press(page, "Submit");
  await press(page, "Proceed");
  await expect(page.getByText("Transaction Completed Successfully.")).toBeVisible();
});
