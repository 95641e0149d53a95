/*
 * Tests the frame around the screens: menu, search, history, messages and layout, for several
 * kinds of users and window sizes. Screens are recognised by their main heading, and the tests
 * wait for it between two steps, because the next step in the history would otherwise start from
 * the wrong place. Layout is checked by measured positions, so those tests set the size of the
 * window themselves. Where phones and desktops behave differently, a test is skipped on one of
 * them.
 */
import type { Page } from "@playwright/test";
import { expect, test } from "./journey";
import { find, pick, start } from "./signed-in";

/**
 * Returns the promise of the check, so it has to be awaited. The exact name keeps a longer title
 * from passing for the expected one.
 */
const title = (page: Page, name: string) => expect(page.getByRole("heading", { level: 1, name, exact: true })).toBeVisible();
const home = (page: Page) => title(page, "Dashboard");

/** Opens a menu entry by its path through the groups. */
async function choose(page: Page, ...way: string[]): Promise<void> {
  // Below 768 pixels the menu is closed at first and has to be opened by its button.
  if (page.viewportSize()!.width < 768) await page.getByRole("button", { name: "Menu", exact: true }).click();
  const menu = page.getByRole("navigation", { name: "Menu", exact: true });
  // Groups are opened one after the other, and the last name is the screen itself, as in "Accounts
  // & Services", "Cheque Maintenance", "Stop Cheque".
  for (const name of way) await menu.getByRole("button", { name, exact: true }).click();
}

async function signOut(page: Page): Promise<void> {
  await page.getByRole("button", { name: "Options Menu" }).click();
  await page.getByRole("menuitem", { name: "Logout" }).click();
  await expect(page.getByLabel("User ID")).toBeVisible();
}

// One test comes from each row: the user, the path through the menu, and the title of the screen.
// `as const` keeps the rows as tuples, so that each part has its own type.
for (const [user, way, opened] of [
  ["retail", ["Accounts & Services", "Cheque Maintenance", "Stop Cheque"], "Stop Cheque"],
  ["maker", ["Accounts & Services", "Cheque Maintenance", "Stop Cheque"], "Stop Cheque"],
  ["corpadmin", ["Profile and User Settings", "Session Summary"], "Session Summary"],
  ["adminmaker", ["Profile and User Settings", "Session Summary"], "Session Summary"],
] as const)
  test(`${user} opens screens from the menu and the search, goes back and forward, and signs out`, async ({ page, code }) => {
    await start(page, user, code);
    await home(page);
    await choose(page, ...way);
    await title(page, opened);
    await find(page, "View Profile");
    await title(page, "My Profile");
    // The history now holds the dashboard, the screen and the profile. Two steps back pass the
    // screen and reach the dashboard, and one step forward returns to the screen.
    await page.goBack();
    await title(page, opened);
    await page.goBack();
    await home(page);
    await page.goForward();
    await title(page, opened);
    // Loading the page again starts at the dashboard, even though a screen was open.
    await page.reload();
    await home(page);
    await signOut(page);
  });

test("Back returns from a screen to the dashboard at the place where it was left", async ({ page, code }) => {
  await start(page, "retail", code);
  const link = page.getByRole("main").getByRole("button", { name: "Forex Rate Converter" });
  // click() first scrolls the link into view, and this is the position that Back must restore.
  await link.click();
  // Without this wait, goBack() could run before the screen has its own step in the history, and
  // leave the dashboard instead.
  await expect(page).toHaveURL(/page=/);
  await page.goBack();
  await home(page);
  await expect(link).toBeInViewport();
});

test("a screen that the search opens gets the focus, so that it is read from its start", async ({ page, code }) => {
  await start(page, "retail", code);
  await find(page, "Transfer Money");
  // Screen readers continue from the focus, which would otherwise stay behind with the closed
  // search.
  await expect(page.getByRole("main")).toBeFocused();
});

test("Back closes a dialog, and Forward then leaves the screen as it is", async ({ page, code }) => {
  await start(page, "careful", code);
  await find(page, "Stop Cheque");
  await pick(page, "Select Account Number", "5271");
  await page.getByRole("textbox", { name: "Cheque Number" }).fill("527110");
  await page.getByRole("button", { name: "Review" }).click();
  await page.getByRole("button", { name: "Proceed" }).click();
  const verification = page.getByRole("dialog");
  await expect(verification).toBeVisible();
  await page.goBack();
  await expect(verification).toBeHidden();
  await page.goForward();
  // Still the page on which the request is reviewed: Forward neither reopens the dialog nor leads
  // elsewhere.
  await title(page, "Stop/Unblock Cheque");
  // One more Back reaches the form, so the closed dialog hasn't left an extra step in between.
  await page.goBack();
  await title(page, "Stop Cheque");
});

test("Back and Forward don't reopen a transaction that was sent", async ({ page, code }) => {
  await start(page, "maker", code);
  await find(page, "Stop Cheque");
  await pick(page, "Select Account Number", "9001");
  await page.getByRole("textbox", { name: "Cheque Number" }).fill("900110");
  await page.getByRole("button", { name: "Review" }).click();
  await page.getByRole("button", { name: "Proceed" }).click();
  await expect(page.getByText("Pending for Approval")).toBeVisible();
  // Goes over the sent request in both directions. Wherever the history leads, the dashboard must
  // appear, and the address must end without a `page` parameter. `as const` lets the words be used
  // as names of the page's methods.
  for (const move of ["goBack", "goForward", "goBack"] as const) {
    await page[move]();
    await home(page);
    await expect(page).toHaveURL(/\?module=maker$/);
  }
});

test("an administrator can switch to another business unit", async ({ page, code }) => {
  await start(page, "adminmaker", code);
  // Opens a screen first, so that the return to the dashboard after the switch can be seen.
  await choose(page, "Profile and User Settings", "View Profile");
  await title(page, "My Profile");
  await page.getByRole("button", { name: "Options Menu" }).click();
  // Listens before the click, since the request follows it at once.
  const me = page.waitForRequest("**/v1/me");
  await page.getByRole("menuitemradio", { name: "Brimora Bank Singapore" }).click();
  // The unit travels as a header of the request, so this shows that the bank is really asked for
  // the other unit's data.
  expect((await me).headers()["x-target-unit"]).toBe("QUMA_SG");
  await home(page);
  await page.getByRole("button", { name: "Options Menu" }).click();
  await expect(page.getByRole("menuitemradio", { name: "Brimora Bank Singapore" })).toBeChecked();
});

test("a long message doesn't cover a field that gets the focus", async ({ page, code }) => {
  await start(page, "retail", code);
  await find(page, "Cheque Status Inquiry");
  await pick(page, "Select Account", "4121");
  await page.getByLabel("Cheque Book Number").fill("412101");
  // Fifteen repetitions make the message several lines high, enough to cover fields in the small
  // window below.
  const message = { type: "ERROR", code: "PERN_CHQ_0009", detail: "This cheque book can't be looked up at present. ".repeat(15) };
  // The refusal is answered by the test itself, so its text doesn't depend on the bank's data.
  await page.route(/issuedCheques|chequeBook/i, (route) => route.fulfill({ status: 400, json: { message } }));
  await page.setViewportSize({ width: 600, height: 450 });
  await page.getByRole("main").getByRole("button", { name: "Search" }).click();
  const alert = page.getByRole("alert").first();
  await expect(alert).toBeVisible();
  // From the bottom of the page, the browser has to scroll up to reach the field, towards the edge
  // where the message could hide it.
  await page.evaluate(() => window.scrollTo(0, document.body.scrollHeight));
  const account = page.getByRole("combobox", { name: "Select Account" });
  await account.focus();
  const [said, field] = [await alert.boundingBox(), await account.boundingBox()];
  // Both boxes are measured from the top of the window. Rounding allows for less than a pixel: a
  // field at 119.6 under a message that ends at 120.3 gives 120 >= 120 and passes.
  expect(Math.ceil(field!.y)).toBeGreaterThanOrEqual(Math.floor(said!.y + said!.height)); // pages scroll by parts of a pixel
});

test("a quick link's words aren't broken on a narrow phone", async ({ page, code }) => {
  // Set before signing in, so that the dashboard is laid out for this width from the start.
  await page.setViewportSize({ width: 350, height: 700 });
  await start(page, "retail", code);
  const link = page.getByRole("button", { name: "Manage Beneficiaries" }).last();
  const lines = () =>
    link.evaluate((button) => {
      const words = document.createTreeWalker(button, NodeFilter.SHOW_TEXT).nextNode() as Text;
      const range = document.createRange();
      // Skips the first word and its space, 7 characters, so the range covers the second word
      // alone.
      range.setStart(words, "Manage ".length);
      range.setEnd(words, words.length);
      // The browser returns one rectangle per line, so a word that is broken once gives 2.
      return range.getClientRects().length;
    });
  // Polled, because the layout can still change while the page finishes loading.
  await expect.poll(lines).toBe(1);
});

test("entries survive a lost connection, and the user is told when the session has expired", async ({ page, code, context }) => {
  await start(page, "retail", code);
  await find(page, "Cheque Status Inquiry");
  await pick(page, "Select Account", "4121");
  const number = page.getByLabel("Cheque Book Number");
  await number.fill("412101");
  const search = page.getByRole("main").getByRole("button", { name: "Search" });

  await context.setOffline(true);
  await expect(page.getByText("You currently seem to be offline")).toBeVisible();
  await search.click();
  // The search fails for lack of a connection and has to say so, without clearing the form.
  await expect(page.getByRole("alert").first()).toContainText("connection");
  await context.setOffline(false);
  await expect(page.getByText("offline")).toBeHidden();
  await expect(number).toHaveValue("412101");
  // The same entry is sent again, which must work without a reload.
  await search.click();
  await expect(page.getByRole("alert")).toBeHidden();
  // The button can be used again once the answer has come, so the next step doesn't run into this
  // search.
  await expect(search).toBeEnabled();

  // Ends the session on the server without telling the page, which finds out with its next
  // request.
  await page.request.post("/sandbox/expire");
  await number.fill("412102");
  await search.click();
  const ended = page.getByRole("dialog", { name: "Session Expired" });
  await expect(ended).toBeVisible();
  await expect(number).toHaveCount(0); // no data of the user remains visible
  await ended.getByRole("button", { name: "Login" }).click();
  await expect(page.getByRole("status").filter({ hasText: "Your session has expired." })).toBeVisible();
});

test("if a window becomes too narrow for all cards, an arrow leads to the others", async ({ page, code, isMobile }) => {
  test.skip(isMobile, "on touch screens, users move the cards with their fingers");
  await start(page, "retail", code);
  await find(page, "Loan Overview");
  const next = page.getByRole("main").getByRole("button", { name: "Next page" });
  // The arrow is also hidden while nothing is loaded, so a card has to be there before that is
  // checked.
  await page.getByText("Vehicle Loan").first().waitFor();
  await expect(next).toBeHidden();
  await page.setViewportSize({ width: 390, height: 800 });
  await next.click();
  // One click must reach the last card, after which there is nowhere further to go.
  await expect(next).toBeHidden();
});

test("an open list scrolls behind the header together with the page", async ({ page, code, isMobile }) => {
  test.skip(!isMobile, "on a desktop, the list opens above its field");
  await start(page, "retail", code);
  await find(page, "Transfer Money");
  await pick(page, "Transfer To", /Ravi Menon/);
  // The small height leaves enough of the page to scroll.
  await page.setViewportSize({ width: 390, height: 600 });
  await page.getByRole("combobox", { name: "Transfer To" }).click();
  const list = page.getByRole("listbox");
  await expect(list).toBeVisible();
  // Scrolls by the distance between the list and the top of the window: with the list at 340, the
  // page moves by 340 and the list should end up at 0.
  await list.evaluate((list) => scrollBy(0, list.getBoundingClientRect().top));
  // A list that stayed in place while the page moved would fail here. The limit of 20 leaves room
  // for a page that can't scroll by the exact amount.
  await expect.poll(async () => (await list.boundingBox())!.y).toBeLessThan(20);
  // elementFromPoint() returns what lies on top. At 30 pixels from the top this must be the
  // header, with the list behind it.
  expect(await page.evaluate(() => !!document.elementFromPoint(innerWidth / 2, 30)!.closest("header"))).toBe(true);
});

test("pressing Apply after typing a collateral type without choosing it doesn't apply the filter", async ({ page, code, isMobile }) => {
  test.skip(isMobile, "on phones, the filter is a window");
  await start(page, "maker", code);
  await find(page, "Collateral Summary");
  await page.getByRole("button", { name: "Apply Filter" }).click();
  // The pattern is anchored at both ends, so that an option whose name merely contains these words
  // isn't matched.
  await pick(page, "Search", /^By Collateral$/);
  await page.getByRole("combobox", { name: "Collateral Type" }).click();
  await page.keyboard.type("vehicle");
  const apply = page.getByRole("button", { name: "Apply", exact: true });
  // `force` skips Playwright's check that nothing covers the button, and clicks at its position as
  // a user would while the list is still open.
  await apply.click({ force: true });
  await expect(page.getByRole("listbox")).toHaveCount(0);
  // The filter is still open with its button, so the typed text wasn't accepted as a choice.
  await expect(apply).toBeVisible();
});
