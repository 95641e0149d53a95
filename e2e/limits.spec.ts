/*
 * Checks that a limit takes effect across users: an administrator lowers it, then the customer
 * signs in on the same page and tries to pay more. Both talk to the same sandbox bank, which the
 * `quiet` fixture resets before the journey, so the order of the two halves matters.
 */
import { expect, test } from "./journey";
import { find, pick, press, start } from "./signed-in";

test("a limit lowered by an administrator applies to the customer's next transfer", async ({ page, code }) => {
  await start(page, "adminapprover", code);
  await find(page, "User Limits");
  await page.getByRole("textbox", { name: "Customer ID" }).fill("000412");
  await press(page, "Fetch");
  await press(page, "retail");
  await pick(page, "Transactions", "Internal Transfer");
  await page.getByRole("textbox", { name: "Revised Limit, Daily Amount" }).first().fill("100");
  await press(page, "Save");
  await press(page, "Confirm");
  await expect(page.getByText("Completed", { exact: true })).toBeVisible();

  await start(page, "retail", code);
  await find(page, "Transfer Money");
  await pick(page, "Transfer To", /Ravi Menon/);
  await page.getByRole("textbox", { name: "Amount" }).fill("101");
  await pick(page, "Purpose", /Family/);
  // The text must end with the lowered limit, so the form knows of it before the review. The
  // amount of 101 is just one above it.
  await expect(page.getByText(/^From .* to .*100\.00$/)).toBeVisible();
  await press(page, "Review");
  await expect(page.getByText("This is above your limit of INR 100. You can pay up to INR 100 now.")).toBeVisible();
  // A count of zero passes at once, so this proves something only after the refusal above has
  // appeared.
  await expect(page.getByText("You initiated a request")).toHaveCount(0);
});
