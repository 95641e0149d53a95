/*
 * Tests money transfers in the browser, with most attention to what happens when a payment is
 * interrupted, repeated or pressed too early. The helper enter fills in a transfer of 400 and
 * stops at the review, and pay goes on to confirm it, so that a test can step in between the two.
 * Several tests hold back or drop the payment's PATCH request by a route, which must be in place
 * before Proceed is pressed. Promises then mark the moment when the request has arrived or may go
 * on, so the tests don't depend on timed waits.
 */
import type { Page } from "@playwright/test";
import { expect, test } from "./journey";
import { find, giveCode, pick, press, start } from "./signed-in";

test("a transfer to another bank needs a one-time code, and can be found in the inquiry and the history", async ({ page, code }) => {
  await start(page, "careful", code);
  await find(page, "Transfer Money");
  await pick(page, "Transfer To", /Harbour Stores/);
  await page.getByRole("textbox", { name: "Amount" }).fill("1234.50");
  await pick(page, "Purpose", /Family/);
  await press(page, "Review");
  await expect(page.getByText("You initiated a request for Domestic Transfer")).toBeVisible();
  await press(page, "Proceed");
  // This user is asked for a code after Proceed. The tests below that pay as "retail" reach their
  // confirmation without this step.
  await giveCode(page, code);
  await expect(page.getByText(/Your transaction is in progress/)).toBeVisible();
  await press(page, "IMPS Inquiry");
  await expect(page.getByRole("main")).toContainText("1,234.50");
  await find(page, "Fund Transfer History");
  await expect(page.getByText("Harbour Stores").first()).toBeVisible();
});

/**
 * Leaves the page at the review, with nothing sent yet. The amount is fixed, so two calls with the
 * same payee make the same transfer, which the tests about repeated payments rely on.
 */
async function enter(page: Page, target: RegExp): Promise<void> {
  await find(page, "Transfer Money");
  await pick(page, "Transfer To", target);
  await page.getByRole("textbox", { name: "Amount" }).fill("400");
  await press(page, "Review");
}

async function pay(page: Page, target: RegExp): Promise<void> {
  await enter(page, target);
  await press(page, "Proceed");
}

test("pressing Proceed too early pays nothing, and starts the reading time again", async ({ page, code, isMobile }) => {
  await start(page, "retail", code);
  // Long enough not to end before the first press.
  await page.evaluate(() => document.documentElement.style.setProperty("--reading-time", "1000s"));
  // The style is set after signing in and before the review opens, so the button's animation
  // starts with the long time.
  await enter(page, /Ravi Menon/);
  const proceed = page.getByRole("main").getByRole("button", { name: "Proceed" });
  // A phone gets a tap and a desktop a click. With force, Playwright doesn't wait for the button
  // to be ready, which is what lets a press come too early.
  const confirm = (force = false) => (isMobile ? proceed.tap({ force }) : proceed.click({ force }));
  // Moves the animation to 900,000 of its 1,000,000 ms, so 100 seconds are left. A press now is
  // still too early, and a restart is easy to tell from the animation just running on: the time
  // falls back below 900,000.
  await proceed.evaluate((button) => {
    button.getAnimations()[0]!.currentTime = 900_000;
  });
  await confirm(true);
  // The reading time has started again.
  expect(await proceed.evaluate((button) => button.getAnimations()[0]!.currentTime)).toBeLessThan(900_000);
  // Ends the reading time at once instead of waiting for the 1000 seconds. The next press is made
  // without force, so it waits until the button can be pressed.
  await proceed.evaluate((button) => button.getAnimations()[0]!.finish());
  await confirm(); // the button would be gone if the first press had counted
  await expect(page.getByText("Transaction Completed Successfully.")).toBeVisible();
});

test("pressing Review after typing a payee without choosing one restores the chosen payee and doesn't open the review", async ({
  page,
  code,
  isMobile,
}) => {
  await start(page, "retail", code);
  await find(page, "Transfer Money");
  await pick(page, "Transfer To", /Ravi Menon/);
  await page.getByRole("textbox", { name: "Amount" }).fill("400");
  const target = page.getByRole("combobox", { name: "Transfer To" });
  const review = page.getByRole("main").getByRole("button", { name: "Review" });
  await target.focus();
  // insertText sends only an input event and no key presses, so a field that listened for keys
  // alone would miss the text.
  await page.keyboard.insertText("leela thomas"); // as dictation does
  await expect(page.getByRole("option", { name: /Leela Thomas/ }).first()).toBeVisible();
  // The option list is still open. Force sends the press to the button's place without first
  // checking whether something covers it or it moves.
  await (isMobile ? review.tap({ force: true }) : review.click({ force: true }));
  await expect(page.getByRole("listbox")).toHaveCount(0);
  await expect(target).toBeFocused();
  await expect(target).toHaveValue("Ravi Menon");
  await target.click({ position: { x: 20, y: 20 } }); // on the payee's picture
  // The old name isn't cleared first: the typed text has to take its place. This time Enter
  // chooses the payee, so Review opens with the new one.
  await page.keyboard.type("leela thomas");
  await page.keyboard.press("Enter");
  await press(page, "Review");
  await expect(page.getByRole("main")).toContainText("leela.thomas@example.com");
});

test("if a window is closed before the response to a transfer arrives, the same transfer from another window asks first", async ({
  page,
  context,
  code,
}) => {
  await start(page, "retail", code);
  // Resolves once the bank has answered the PATCH. The route neither fulfils nor continues it, so
  // the page waits on while the transfer has already been made.
  const arrived = new Promise<void>((resolve) =>
    page.route("**/payments/transfers/internal/*", async (route) => {
      // The same address also serves other methods, which must pass or the review couldn't be
      // reached.
      if (route.request().method() !== "PATCH") return route.continue();
      await route.fetch(); // the bank gets the request, but its response never arrives
      resolve();
    }),
  );
  await pay(page, /Ravi Menon/);
  await arrived;
  await page.close();
  // A page of the same context shares cookies and local storage, so the customer is still signed
  // in. The route belonged to the closed page and doesn't touch this one.
  const next = await context.newPage();
  await next.goto("/home.html");
  await pay(next, /Ravi Menon/);
  await expect(next.getByRole("dialog", { name: "Send Again?" })).toBeVisible();
});

test("logging out while a transfer is being processed in another window asks first", async ({ page, context, code }) => {
  await start(page, "retail", code);
  // The executor of a promise runs at once, so goOn is the real resolver by the time it is called.
  // The empty function only gives the variable a value until then.
  let goOn = () => {};
  const held = new Promise<void>((resolve) => (goOn = resolve));
  const arrived = new Promise<void>((resolve) =>
    page.route("**/payments/transfers/internal/*", async (route) => {
      if (route.request().method() !== "PATCH") return route.continue();
      // Unlike in the test before, the request is reported before it reaches the bank, and stays
      // in the browser until goOn is called.
      resolve();
      await held;
      await route.continue();
    }),
  );
  const next = await context.newPage();
  await next.goto("/home.html");
  await enter(page, /Ravi Menon/);
  await press(page, "Proceed");
  await arrived;
  await next.getByRole("button", { name: "Options Menu" }).click();
  await next.getByRole("menuitem", { name: "Logout" }).click();
  await expect(next.getByText("Your last request is still being processed.")).toBeVisible();
  // Released only after the question has appeared. The transfer then completes in the first
  // window, which shows that asking didn't end the session.
  goOn();
  await expect(page.getByText("Transaction Completed Successfully.")).toBeVisible();
});

test("after a confirmation has appeared in place of a screen that was chosen, the same transfer can be sent again without a question", async ({
  page,
  code,
}) => {
  await start(page, "retail", code);
  await enter(page, /Ravi Menon/);
  let goOn = () => {};
  const held = new Promise<void>((resolve) => (goOn = resolve));
  await page.route("**/payments/transfers/internal/*", async (route) => {
    if (route.request().method() === "PATCH") await held;
    await route.continue();
  });
  // Waits for the review before assets are blocked, since the review's own files might otherwise
  // be held up too.
  await page.getByRole("main").getByRole("button", { name: "Proceed" }).waitFor();
  await page.route("**/assets/**", () => {}); // keeps the other screen from loading
  await press(page, "Proceed");
  // Not awaited here, because the screen can't finish loading while its assets are blocked. The
  // promise is kept and awaited after the payment is let go.
  const chosen = find(page, "Pay Bills");
  await expect(page.getByRole("main")).toHaveAttribute("aria-busy", "true");
  goOn();
  await chosen;
  await expect(page.getByText("Transaction Completed Successfully.")).toBeVisible();
  // Removes both the hold on payments and the block on assets, or the second transfer couldn't
  // load its screens.
  await page.unrouteAll();
  await pay(page, /Ravi Menon/);
  await expect(page.getByText("Transaction Completed Successfully.")).toBeVisible();
});

test("an incomplete form survives another transfer, and a reload asks before discarding it", async ({ page, code }) => {
  await start(page, "maker", code);
  await find(page, "Initiate LC");
  await page.getByRole("button", { name: "Cotton from London" }).click();
  const place = page.getByLabel("Place of Expiry");
  await place.fill("Bristol");
  // The listener must exist before the reload starts. Dismissing the browser's question cancels
  // the reload, so the form stays as it was.
  const asked = page.waitForEvent("dialog").then((question) => question.dismiss());
  page.reload().catch(() => {}); // the page stays
  await asked;
  await pay(page, /Nila Kapoor/);
  await expect(page.getByText("Pending for Approval")).toBeVisible();
  // The first step back leads from the transfer to the dashboard, the second to the form, which
  // must still hold the typed place.
  await page.goBack();
  await expect(page.getByRole("heading", { level: 1, name: "Dashboard" })).toBeVisible();
  await page.goBack();
  await expect(place).toHaveValue("Bristol");
});

test("a standing instruction is set up and stopped", async ({ page, code }) => {
  await start(page, "retail", code);
  await find(page, "View Standing Instruction");
  await page.getByRole("radio", { name: "Set Standing Instruction" }).check();
  await pick(page, "Transfer To", /Ravi Menon/);
  await page.getByRole("textbox", { name: "Amount" }).fill("77");
  await page.getByRole("textbox", { name: "Start Transferring" }).fill("2030-01-31");
  await press(page, "Review");
  await press(page, "Proceed");
  await expect(page.getByText("Your repeat transfer request has been successfully set.")).toBeVisible();
  await find(page, "View Standing Instruction");
  // The amount identifies the instruction: 77 is listed as 77.00. The last check counts the same
  // text, so no other instruction on that page may show it.
  await page
    .getByRole("row", { name: /77\.00/ })
    .getByRole("button")
    .first()
    .click();
  await press(page, "Stop");
  await page.getByRole("dialog").getByRole("button", { name: "Yes" }).click();
  await press(page, "Proceed");
  await expect(page.getByText("Instruction stopped. No further payments will be made.")).toBeVisible();
  await find(page, "View Standing Instruction");
  await expect(page.getByText("77.00")).toHaveCount(0);
});

test("a later date can be chosen from the calendar, which opens in full view wherever the page is scrolled", async ({
  page,
  code,
  isMobile,
}) => {
  await start(page, "retail", code);
  await find(page, "Transfer Money");
  await pick(page, "Transfer To", /Ravi Menon/);
  await page.getByRole("textbox", { name: "Amount" }).fill("77");
  await page.getByRole("radio", { name: "Later" }).check();
  const open = page.getByRole("button", { name: "Choose date" });
  const calendar = page.getByRole("dialog", { name: "Choose date" });
  // Scrolls the button to the bottom edge of the window and then to the top, so the calendar has
  // to find room on either side of it.
  for (const block of ["end", "start"] as const) {
    await open.evaluate((button, block) => button.scrollIntoView({ block }), block);
    const stood = await page.evaluate(() => scrollY);
    await (isMobile ? open.tap() : open.click());
    // Matches a day by the end of its name, such as ", 15 March 2030". Every month has a 15th, so
    // this works on whatever day the test runs.
    await expect(calendar.getByRole("button", { name: /, 15 \w+ \d{4}$/ })).toBeVisible();
    // A ratio of 1 means that the whole calendar is in view. The next check makes sure that this
    // wasn't reached by scrolling the page.
    await expect(calendar).toBeInViewport({ ratio: 1 });
    expect(await page.evaluate(() => scrollY)).toBe(stood);
    // Closes the calendar only after the first round. The second leaves it open for the steps
    // below.
    if (block === "end") await page.keyboard.press("Escape");
  }
  // The 15th of this month may be past, but that of the next month is later than today.
  await calendar.getByRole("button", { name: "Next month" }).click();
  await calendar.getByRole("button", { name: /, 15 \w+ \d{4}$/ }).click();
  // The date depends on the day of the run, so it is read from the field and then looked for in
  // the review.
  const day = await page.getByRole("textbox", { name: "Scheduled On" }).inputValue();
  expect(day).toMatch(/^15 /);
  await press(page, "Review");
  await expect(page.getByText(day)).toBeVisible();
});
