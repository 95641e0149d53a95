import type { Locator } from "@playwright/test";
import { expect, test } from "./journey";
import { find, giveCode, pick, press, start } from "./signed-in";

/** Where it stands, also while its window is still opening. */
const heightOf = (button: Locator) => button.evaluate((element: HTMLElement) => element.offsetTop);
const topOf = (button: Locator) => button.evaluate((element) => element.getBoundingClientRect().top + scrollY);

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
  await expect(word).toBeHidden();
  expect(await heightOf(submit)).toBe(before);
});

test("nothing moves up as a message that has been read goes, until the user goes on", async ({ page, code }) => {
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
  const saved = page.waitForEvent("download");
  await press(page, "Download");
  await saved;
  await expect(page.getByRole("main").locator("[data-loading]")).toHaveCount(0);
  await page.waitForTimeout(100); // what an answer moves, it moves with the next frames
  expect(await topOf(edit)).toBe(below);
  await page.keyboard.press("Control+K"); // a window covers the page
  await expect(page.getByRole("dialog")).toBeVisible();
  expect(await topOf(edit)).toBeLessThan(below);
});

test("nothing that is there moves while a form comes", async ({ page, code }) => {
  await start(page, "retail", code);
  await page.route("**/pern/**", async (route) => {
    await new Promise((resolve) => setTimeout(resolve, 150)); // each part of a form is there for a while before the next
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
        if (before !== undefined && Math.abs(top + scrollY - before) > 20) moved.push(element.outerHTML);
        heights.set(element, top + scrollY);
      }
      requestAnimationFrame(look);
    };
    look();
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
    await page.evaluate(() => (window as unknown as { moved: string[] }).moved.splice(0)); // the page before may still have been coming
    await expect(page.getByRole("main").getByText(last).first()).toBeVisible();
    await expect(page.getByRole("main").getByRole("button", { name: "Cancel" })).toBeVisible();
    expect(await page.evaluate(() => (window as unknown as { moved: string[] }).moved)).toEqual([]);
  }
});
