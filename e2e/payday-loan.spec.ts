/*
 * Applies for a payday loan in one market's screens and follows it into the tracker. The sections
 * of the form fold, so the helpers find fields by their exact labels and open a section only while
 * it's closed. The cost has to be on the page before the consents are ticked and the application
 * is submitted.
 */
import { expect, test } from "./journey";
import { pick, press, start } from "./signed-in";

test.use({ market: "gamma" });

test("a customer applies for a payday loan, sees its cost before applying, and tracks the application", async ({ page, code }) => {
  const main = page.getByRole("main");
  const enter = (label: string, text: string) => main.getByLabel(label, { exact: true }).fill(text);
  // Asking for a closed section matters, because pressing the heading of an open one would fold
  // it.
  const open = (name: RegExp) => main.getByRole("button", { name, expanded: false }).click();
  // Gives the UTC date some days from now as year, month and day. At noon UTC on 1 March,
  // `later(10)` gives 11 March. Counting from today keeps the paydays in the future whenever the
  // test runs.
  const later = (days: number) => new Date(Date.now() + days * 86_400_000).toISOString().slice(0, 10);

  await start(page, "texan", code);
  await page.goto("/home.html?homeModule=home&homeComponent=bank-products");
  await main.getByRole("button", { name: /^Payday Borrow/ }).click();
  await press(page, "Start Application");
  await enter("Loan Amount", "400");
  await main.getByRole("radio", { name: /^I am neither/ }).check();
  await press(page, "Continue");

  await pick(page, "Salutation", "Ms");
  await pick(page, "Citizenship", "United States");
  await press(page, "Continue");
  await open(/^Employment Information/);
  await enter("Work phone number", "5125550100");
  await press(page, "Continue");
  await open(/^Income/);
  await enter("Next payday", later(10));
  // With the first payday in 10 days and this one in 24, the two are 14 days apart.
  await enter("Second payday", later(24));
  await main.getByRole("radio", { name: "Day before the holiday" }).check();
  await press(page, "Continue");
  await enter("Routing Number", "111000025");
  await enter("Account Number", "000123456789");
  await enter("Re-enter Account Number", "000123456789");
  await enter("Bank Name", "Lone Star Bank");
  await pick(page, "Account Type", "Checking");
  await press(page, "Continue");
  // The section folds once its entries are accepted, so the next press can't hit its own Continue
  // again.
  await expect(main.getByRole("button", { name: /^Account Information/, expanded: false })).toBeVisible();
  await press(page, "Continue");

  // The loan of 400 costs 60, so 460 is due. The dot after the dollar sign stands for whichever
  // character separates it from the number.
  await expect(main.getByText(/^One payment in the amount of \$.460\.00 due on /)).toBeVisible();
  await press(page, "Continue");
  await expect(main.getByRole("region", { name: "Account Information" })).toContainText("xxxxxxxx6789");
  // `all()` below doesn't wait for boxes to appear. Without this check, the loop could run over
  // too few of them, or none.
  await expect(main.getByRole("checkbox")).toHaveCount(5);
  for (const box of await main.getByRole("checkbox").all()) await box.check();
  await press(page, "Submit Application");
  await expect(main.getByText("Application Reference Number")).toBeVisible();

  await press(page, "Track your Application");
  await main.getByRole("button", { name: "Payday Loan" }).first().click();
  await expect(main.getByText("Requested Amount")).toBeVisible();
  // An absent text counts as hidden, so this check needs the one before it, which shows that the
  // details have loaded.
  await expect(main.getByText("Tenure", { exact: true })).toBeHidden();
});
