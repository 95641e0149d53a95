/*
 * Tests three card tasks of a retail customer: paying off a credit card, blocking a debit card
 * with a replacement, and asking for a PIN. The first two look for the effect on another page, in
 * the available limit or the list of service requests. The third repeats a wrong entry until the
 * app refuses to go on.
 */
import { expect, test } from "./journey";
import { find, pick, press, start } from "./signed-in";

test("after the whole debt of a credit card is paid, its full limit is available again", async ({ page, code }) => {
  await start(page, "retail", code);
  await find(page, "Card Payment");
  await pick(page, "Select Card", /Travel/);
  await page.getByRole("radio", { name: /Outstanding/ }).check();
  await pick(page, "Source Account", /4121/);
  await press(page, "Pay");
  await press(page, "Confirm");
  // The field must be there before code() runs, because the argument is evaluated before fill
  // begins to wait.
  await page.getByLabel("Verification code").waitFor();
  await page.getByLabel("Verification code").fill(await code());
  await page.getByRole("dialog").getByRole("button", { name: "Submit" }).click();
  await expect(page.getByText("You have successfully completed your payment")).toBeVisible();
  await find(page, "Credit Card Overview");
  // With no debt left to deduct, the card shows its full limit: 2,00,000.00 is 200,000 in Indian
  // digit grouping.
  await expect(page.getByRole("button", { name: /Travel/ })).toContainText("2,00,000.00");
});

test("a lost debit card is blocked for good, and another is sent to the customer's address", async ({ page, code }) => {
  await start(page, "retail", code);
  await find(page, "Hotlist Debit Card");
  await pick(page, "Card Number", /4121/);
  await pick(page, "Reason", "Lost");
  await page.getByRole("radio", { name: "Yes" }).check();
  await page.getByRole("radio", { name: "My Address" }).check();
  await pick(page, "Address Type", "Residence");
  await press(page, "Review");
  await press(page, "Confirm");
  await expect(page.getByText("Your card has been successfully blocked!")).toBeVisible();
  await expect(page.getByText("Replacement Card Service Request Number")).toBeVisible();
  await find(page, "Track Service Requests");
  await expect(page.getByRole("row", { name: /Replace/ }).first()).toContainText("Pending");
});

test("after three wrong guesses of a card's details, further ones are refused", async ({ page, code }) => {
  await start(page, "retail", code);
  await find(page, "Instant PIN");
  await pick(page, "Card Number", /4121/);
  await page.getByRole("combobox", { name: "Card Expiry (YYYY)" }).click();
  // The year stays the same while the month changes, so the rounds are different guesses at one
  // card's expiry.
  await page.getByRole("option").last().click();
  // Months 01 to 03 use up the three guesses and give "Invalid Expiry"; at 04 the message changes
  // to the refusal. This works as long as none of the first three is the card's real month in the
  // chosen year.
  for (const month of ["01", "02", "03", "04"]) {
    await pick(page, "Card Expiry (MM)", month);
    await press(page, "Submit");
    await expect(page.getByRole("alert").getByText(month === "04" ? /too many times/ : "Invalid Expiry")).toBeVisible();
  }
});
