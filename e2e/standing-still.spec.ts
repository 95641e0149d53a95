/*
 * Checks that buttons and inputs keep their place while hints, messages and form parts come and
 * go. The first two tests measure one button before and after a change. The last one lets a script
 * in the page watch the positions in every frame, because a jump during loading could be over
 * before a single measurement.
 */
import type { Locator } from "@playwright/test";
import { expect, test } from "./journey";
import { find, giveCode, pick, press, start } from "./signed-in";

/** The button's position within its dialog. It stays the same while the dialog is opening. */
const heightOf = (button: Locator) => button.evaluate((element: HTMLElement) => element.offsetTop);
/**
 * Adding scrollY gives the place in the document, which scrolling doesn't change: a top of 300 at
 * scroll 200 and a top of 250 at scroll 250 are both 500.
 */
const topOf = (button: Locator) => button.evaluate((element) => element.getBoundingClientRect().top + scrollY);

test("nothing moves when the hint to enter a code appears and disappears", async ({ page, code }) => {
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
  // Needed before the wait for hidden, which would also pass if the hint had not appeared yet.
  await expect(word).toBeVisible();
  expect(await heightOf(submit)).toBe(before);
  await expect(word).toBeHidden();
  expect(await heightOf(submit)).toBe(before);
});

test("the page doesn't move up when a message closes, but only once a dialog covers it", async ({ page, code }) => {
  await start(page, "retail", code);
  await find(page, "Profile");
  const edit = page.getByRole("button", { name: "Edit Phone Number" });
  await edit.click();
  const window = page.getByRole("dialog");
  await window.getByRole("textbox", { name: "Phone Number" }).fill("9876501234");
  await window.getByRole("button", { name: "Save" }).click();
  await giveCode(page, code);
  const done = page.getByRole("status").filter({ hasText: /success/i });
  await expect(done).toBeVisible();
  const below = await topOf(edit);
  await expect(done).toBeHidden();
  // Starts listening before the press, so that a quick download isn't missed.
  const saved = page.waitForEvent("download");
  await press(page, "Download");
  await saved;
  await expect(page.getByRole("main").locator("[data-loading]")).toHaveCount(0);
  await page.waitForTimeout(100); // a response would move things with the next frames
  expect(await topOf(edit)).toBe(below);
  await page.keyboard.press("Control+K"); // opens a dialog that covers the page
  await expect(page.getByRole("dialog")).toBeVisible();
  expect(await topOf(edit)).toBeLessThan(below);
});

test("nothing that is already visible moves while a form loads", async ({ page, code }) => {
  await start(page, "retail", code);
  // Added after start, so the login isn't slowed.
  await page.route("**/pern/**", async (route) => {
    await new Promise((resolve) => setTimeout(resolve, 150)); // lets each part of a form appear some time before the next
    await route.continue();
  });
  await page.evaluate(() => {
    const heights = new WeakMap<Element, number>();
    const moved: string[] = [];
    const look = () => {
      for (const element of document.querySelectorAll("main :is(button, input)")) {
        const { top, height } = element.getBoundingClientRect();
        if (!height) continue;
        const before = heights.get(element);
        // Compares with the last position at which the element had a height: from 300 to 315 is
        // tolerated, from 300 to 325 is reported. An element seen for the first time has no
        // earlier position and can't count as moved.
        if (before !== undefined && Math.abs(top + scrollY - before) > 20) moved.push(element.outerHTML);
        heights.set(element, top + scrollY);
      }
      requestAnimationFrame(look);
    };
    look();
    // Shares the array itself with the test, which empties it in place with splice, so the watcher
    // goes on filling the same one. The forms have to open without a full page load, which would
    // end the watching and drop the array.
    Object.assign(window, { moved });
  });
  const forms = {
    "Top Up": "Narration",
    "Loan Repayment": "Outstanding Balance",
    "Credit Card Limits": "New Cash Limit",
    ReKYC: "Are these details still correct?",
  };
  for (const [form, last] of Object.entries(forms)) {
    await find(page, form);
    await page.evaluate(() => (window as unknown as { moved: string[] }).moved.splice(0)); // the previous page may still have been loading
    await expect(page.getByRole("main").getByText(last).first()).toBeVisible();
    await expect(page.getByRole("main").getByRole("button", { name: "Cancel" })).toBeVisible();
    expect(await page.evaluate(() => (window as unknown as { moved: string[] }).moved)).toEqual([]);
  }
});
