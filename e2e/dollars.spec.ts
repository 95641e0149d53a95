import { expect, test } from "./journey";
import { find, pick, press, start } from "./signed-in";

test.use({ market: "beta" });

test("at a bank whose currency is the dollar, own transfers are in dollars, and international ones in the chosen currency", async ({
  page,
  code,
}) => {
  const main = page.getByRole("main");
  await start(page, "retail", code);
  await find(page, "Transfer Money");
  await pick(page, "Transfer To", /4124/);
  await page.getByRole("textbox", { name: "Amount" }).fill("1,100.25");
  await press(page, "Review");
  await expect(main).toContainText("USD One Thousand One Hundred and 25/100 Only");
  await press(page, "Proceed");
  await expect(main).toContainText("Transaction Completed Successfully.");
  await expect(main).toContainText(/\$.1,100\.25/);

  await find(page, "Transfer Money");
  await pick(page, "Transfer To", /Tom Hill/);
  const currency = main.getByLabel("Currency", { exact: true });
  await expect(currency).toHaveValue("GBP");
  await page.getByRole("textbox", { name: "Amount" }).fill("20");
  await currency.selectOption("USD");
  await expect(main).toContainText("At the rate of"); // the rate for the chosen currency has loaded
  await expect(currency).toHaveValue("USD");
});
