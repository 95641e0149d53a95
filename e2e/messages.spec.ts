/*
 * Guards the layout against jumps when messages appear and vanish. Each test measures the top of
 * an element with `heightOf` at chosen moments and compares the numbers, so the waits for a
 * message to show or hide have to stay between the measurements. A smaller number means higher on
 * the page.
 */
import type { Locator } from "@playwright/test";
import { expect, test } from "./journey";
import { find, pick, press, start } from "./signed-in";

/** Where it stands, also while its window is still opening. */
const heightOf = (button: Locator) => button.evaluate((element: HTMLElement) => element.offsetTop);

test("nothing moves as the word on what to do with a code comes and goes", async ({ page, code }) => {
  await start(page, "careful", code);
  await find(page, "Stop Cheque");
  await pick(page, "Select Account Number", "5271");
  await page.getByRole("textbox", { name: "Cheque Number" }).fill("527110");
  await page.getByRole("textbox", { name: "Specify Reason" }).fill("Lost");
  await press(page, "Review");
  await press(page, "Proceed");
  const submit = page.getByRole("dialog").getByRole("button", { name: "Submit" });
  const before = await heightOf(submit);
  const word = page.getByRole("status").filter({ hasText: "Please enter the OTP below to proceed." });
  await expect(word).toBeVisible();
  expect(await heightOf(submit)).toBe(before);
  // Nothing is pressed here: the message has to go by itself within the time that `expect` waits.
  await expect(word).toBeHidden();
  expect(await heightOf(submit)).toBe(before);
});

test("nothing moves up as a message that has been read goes, until the next page", async ({ page, code }) => {
  await start(page, "retail", code);
  await find(page, "Set Primary A/C Number");
  const submit = page.getByRole("main").getByRole("button", { name: "Submit" });
  await page.getByRole("radio").first().check();
  await submit.click();
  const done = page.getByRole("status").filter({ hasText: /success/i });
  await expect(done).toBeVisible();
  // This has to be measured while the message is still visible, since the point is that its space
  // stays when it goes.
  const below = await heightOf(submit);
  await expect(done).toBeHidden();
  expect(await heightOf(submit)).toBe(below);
  const heading = page.getByRole("heading", { level: 1 });
  const above = await heightOf(heading);
  await find(page, "Budget");
  // The locator now finds the heading of the new page. It must stand higher than before, which
  // shows that the space kept for the message has been given up.
  expect(await heightOf(heading)).toBeLessThan(above);
});
