/*
 * Checks how a session ends, and what that means for other windows of the same browser. Windows
 * opened from one context share their cookies, so a login or logout in one changes the session of
 * the others, which must close, follow or carry on. Public applications, unsent entries, lost
 * connections and logins cancelled halfway are the cases. Many tests compare the page with the
 * bank's own answer to /pern/v1/me: 200 means that a session is valid, 401 that none is. To get
 * between two steps, answers are blocked or held back and released later.
 */
import type { Page } from "@playwright/test";
import { holdAnswers } from "./hold-answers";
import { expect, test } from "./journey";
import { find, pick, press, start } from "./signed-in";
import { logIn } from "./visitor";

/** Counts the bank's responses that are still in the browser's cache. */
const kept = (page: Page) =>
  page.evaluate(async () => {
    // "only-if-cached" never asks the network, and browsers allow it only with mode "same-origin".
    // A response that isn't in the cache gives an error status or a rejected promise, and both
    // count as false.
    const answers = ["me", "me/party", "accounts/demandDeposit", "bankConfiguration"].map((name) =>
      fetch(`/pern/v1/${name}`, { cache: "only-if-cached", mode: "same-origin" }).then(
        (answer) => answer.ok,
        () => false,
      ),
    );
    // Of true, false, true, false, two remain; 0 means that nothing was kept.
    return (await Promise.all(answers)).filter(Boolean).length;
  });

/**
 * Doesn't wait for a result, because that differs: the login page, a question about unsent
 * entries, or a message that the bank can't be reached.
 */
const logOut = async (page: Page) => {
  await page.getByRole("button", { name: "Options Menu" }).click();
  await page.getByRole("menuitem", { name: "Logout" }).click();
};

test("a logout that can't reach the bank says so, is completed later, and leaves no data in the browser", async ({ page, code }) => {
  await start(page, "retail", code);
  // Account data must be on the screen first, or its absence after the logout would prove nothing.
  await page.getByText("4121").first().waitFor();
  await page.route("**/v1/session", (route) => route.abort());
  await logOut(page);
  await expect(page.getByRole("status").filter({ hasText: "We can't reach the bank to finish this." })).toBeVisible();
  await expect(page.getByText("4121")).toHaveCount(0);
  // Requests made through page.request use the page's cookies but not its routes. So this reaches
  // the bank and shows that the session still exists there, while the page has already removed its
  // data.
  expect((await page.request.get("/pern/v1/me")).status()).toBe(200);
  await page.unroute("**/v1/session");
  // Nobody clicks after the block is lifted: the page must try again by itself and then show the
  // login.
  await expect(page.getByLabel("User ID")).toBeVisible();
  expect((await page.request.get("/pern/v1/me")).status()).toBe(401);
  expect(await kept(page)).toBe(0);
});

/** Starts an application as a visitor, and fills in the first name. */
async function beginApplication(page: Page): Promise<void> {
  // The callers need an entry that hasn't been sent, which is why the first name is filled in at
  // the end.
  await page.getByRole("button", { name: "Products", exact: true }).click();
  await page.getByRole("button", { name: /^Savings Account/ }).click();
  await page.getByRole("button", { name: /^Everyday Savings/ }).click();
  await page.getByRole("button", { name: "Apply for this account online" }).first().click();
  await page.getByRole("button", { name: "Start your Application" }).click();
  await page.getByLabel("First Name", { exact: true }).fill("Vikas");
}

test("a visitor who leaves an application by Back or the bank's name is asked first, and can't reopen it afterwards", async ({ page }) => {
  await page.goto("/");
  await beginApplication(page);
  // This step leads from the form to the application's start; the next one would leave the
  // application and therefore brings up the question.
  await page.goBack();
  await page.getByRole("button", { name: "Start your Application" }).waitFor();
  await page.goBack();
  // "No" must keep the application open, so that it can be left in the other way, by the bank's
  // name.
  await page.getByRole("dialog").getByRole("button", { name: "No" }).click();
  await page.getByRole("button", { name: "Brimora Bank" }).click();
  await page.getByRole("dialog").getByRole("button", { name: "Yes" }).click();
  await expect(page.getByLabel("User ID")).toBeVisible();
  await page.goBack();
  // Back arrives at the public page for choosing a product, not at the form with the visitor's
  // entries.
  await expect(page.getByText("Please choose what you would like to apply for.")).toBeVisible();
});

for (const typed of ["/index.html", "/home.html"])
  test(`a visitor who opens ${typed} instead can't reopen an application either`, async ({ page }) => {
    await page.goto("/");
    await beginApplication(page);
    // The address of the form is kept, to be opened again after the visitor has left.
    const left = page.url();
    page.on("dialog", (question) => question.accept()); // the browser asks before the page is left
    await page.goto(typed);
    await expect(page.getByLabel("User ID")).toBeVisible();
    // toPass() repeats the whole block, including the navigation, until it succeeds. The 3 seconds
    // keep one failed attempt from using up the time for the next.
    await expect(async () => {
      await page.goto(left); // as the browser's history does
      await expect(page.getByText("Please choose what you would like to apply for.")).toBeVisible({ timeout: 3000 });
    }).toPass();
  });

test("a visitor who leaves one of two applications can continue with the other, and leaving that one ends the session", async ({
  page,
  context,
}) => {
  const leave = async (window: Page) => {
    await window.getByRole("button", { name: "Brimora Bank" }).click();
    await window.getByRole("dialog").getByRole("button", { name: "Yes" }).click();
    await expect(window.getByLabel("User ID")).toBeVisible();
  };
  // A window of the same context, so both applications belong to one visitor's session.
  const other = await context.newPage();
  for (const window of [page, other]) {
    await window.goto("/");
    await beginApplication(window);
  }
  await leave(other);
  page.on("dialog", (question) => question.accept());
  // The form may not just remain on the screen: after a reload it can appear only if leaving the
  // other application hasn't ended the shared session.
  await page.reload(); // which asks the bank for the application
  await expect(page.getByLabel("First Name", { exact: true })).toBeVisible();
  await leave(page);
  // With the last application gone, not a single cookie may be left.
  expect(await context.cookies(), "the session has ended").toEqual([]);
});

/** Continues a customer's application, which opens on the public page. */
async function apply(page: Page, code: () => Promise<string>, site = ""): Promise<void> {
  await start(page, "retail", code);
  // A test that holds back answers passes its own address as `site`, and the application must be
  // opened from there. By default the page stays where start() has left it.
  if (site) await page.goto(`${site}/home.html`);
  await find(page, "Track your application");
  await page
    .getByRole("row", { name: /Savings Plus/ })
    .getByRole("button")
    .click();
  // The public page shows Logout as a button of its own, so this tells that the application has
  // opened for a signed-in customer.
  await expect(page.getByRole("button", { name: "Logout" })).toBeVisible();
}

test("a customer can leave an application for the dashboard by the bank's name, and log out from an application", async ({
  page,
  code,
}) => {
  await apply(page, code);
  await page.getByRole("button", { name: "Brimora Bank" }).click();
  await expect(page.getByRole("heading", { level: 1, name: "Dashboard" })).toBeVisible();
  // Unlike a visitor, a customer may return to the application by Back, since the session goes on.
  await page.goBack();
  await page.getByRole("button", { name: "Logout" }).click();
  await expect(page.getByText("You have been successfully logged out.")).toBeVisible();
  expect((await page.request.get("/pern/v1/me")).status()).toBe(401);
});

test("an application closes when its customer signs out in another window", async ({ page, context, code }) => {
  await apply(page, code);
  const other = await context.newPage();
  await other.goto("/home.html");
  await logOut(other);
  // The open application in the first window is why this logout asks before it goes ahead.
  await other.getByRole("dialog").getByRole("button", { name: "Yes" }).click();
  await expect(page.getByText("You have logged out in another window.")).toBeVisible();
});

test("logging out asks first if another window has entries that weren't sent, but not for a search or an inquiry", async ({
  page,
  context,
  code,
}) => {
  await start(page, "retail", code);
  await find(page, "Transfer Money");
  await page.getByRole("textbox", { name: "Amount" }).fill("150");
  const other = await context.newPage();
  await other.goto("/home.html");
  await logOut(other);
  // The question appears in the window that logs out, although the unsent amount is in the other
  // one. "No" must leave the session and that amount untouched.
  await other.getByRole("dialog", { name: "Logout" }).getByRole("button", { name: "No" }).click();
  await expect(page.getByRole("textbox", { name: "Amount" })).toHaveValue("150");
  await page.getByRole("button", { name: "Brimora Bank" }).click();
  await find(page, "Budget");
  await page.getByRole("button", { name: "Create Budget" }).click();
  const budget = page.getByRole("dialog", { name: "Create Budget" });
  await budget.getByRole("textbox", { name: "Budget Amount" }).fill("5000");
  // Entries in a form within a dialog must count as well.
  await logOut(other);
  await other.getByRole("dialog", { name: "Logout" }).getByRole("button", { name: "No" }).click();
  await budget.getByRole("button", { name: "Cancel" }).click(); // nothing is left to lose
  await find(page, "Manage Beneficiaries");
  await page.getByRole("main").getByPlaceholder("Search").fill("Ravi"); // a search isn't counted as an entry
  await find(page, "TDS Certificate");
  await page.getByRole("main").getByRole("combobox").click();
  await page.getByRole("listbox").getByRole("option").first().click(); // nor is a choice in a form that only reads data
  // No question is answered here, so the login page can appear only if the logout went through
  // without asking.
  await logOut(other);
  await expect(other.getByLabel("User ID")).toBeVisible();
});

test("a visitor's application closes with a message when a customer signs in in another window, and can't be reopened", async ({
  page,
  context,
}) => {
  await page.goto("/");
  await beginApplication(page);
  const other = await context.newPage();
  await other.goto("/");
  await logIn(other, "maker");
  // The login waits for this answer, because going on closes the visitor's application in the
  // first window.
  await other.getByRole("dialog", { name: "LOGIN" }).getByRole("button", { name: "Yes" }).click();
  await expect(page.getByRole("status").filter({ hasText: "This application was closed" })).toBeVisible();
  await expect(other.getByRole("button", { name: "Options Menu" })).toBeVisible(); // the login has been completed
  await page.goBack();
  // The closed application must not come back from the history either.
  await expect(page.getByText("Please choose what you would like to apply for.")).toBeVisible();
});

test("a wallet sign-up that isn't complete closes when a customer signs in in another window", async ({ page, context }) => {
  // The address opens the wallet sign-up directly, without the way through the product pages.
  await page.goto("/?homeModule=origination&homeComponent=wallet-product");
  await page.getByRole("button", { name: "Sign up" }).click();
  await page.getByLabel("Mobile Number").fill("9811122233");
  await page.getByRole("button", { name: "Receive Code" }).click();
  // Waits until the number has been sent, so that the sign-up is really under way when the login
  // happens.
  await page.getByLabel(/verification code/).waitFor();
  const other = await context.newPage();
  await other.goto("/");
  await logIn(other, "maker");
  await expect(page.getByRole("status").filter({ hasText: "This application was closed" })).toBeVisible();
});

test("if another user signs in or out in another window, the page follows", async ({ page, context, code }) => {
  await start(page, "retail", code);
  // Leaves the dashboard, so that its heading further down can come only from the change of user.
  await find(page, "View Profile");
  const other = await context.newPage();
  await other.goto("/");
  await logIn(other, "maker");
  // The first window drops the profile and shows the dashboard for the user who has signed in
  // elsewhere.
  await expect(page.getByRole("heading", { level: 1, name: "Dashboard" })).toBeVisible();
  await logOut(other);
  await expect(page.getByRole("status").filter({ hasText: "You have logged out in another window." })).toBeVisible();
  await expect(page.getByLabel("User ID")).toBeVisible();
});

test("a logout without a connection applies to all windows, and the remaining one reports it to the bank", async ({
  page,
  context,
  code,
}) => {
  await start(page, "retail", code);
  const other = await context.newPage();
  await other.goto("/home.html");
  await other.getByText("4121").first().waitFor();
  // Set on the context, the block applies to both windows. With a route on one page, the other
  // could reach the bank at once.
  await context.route("**/v1/session", (route) => route.abort());
  await logOut(page);
  await expect(other.getByText("4121")).toHaveCount(0);
  // The window in which the user logged out is gone, so the other one has to take over the
  // unfinished request.
  await page.close();
  await expect(other.getByText("We can't reach the bank to finish this.")).toBeVisible();
  await context.unroute("**/v1/session");
  // The remaining window reports the logout without any action by the user once the bank can be
  // reached.
  await expect(other.getByLabel("User ID")).toBeVisible();
  expect((await other.request.get("/pern/v1/me")).status()).toBe(401);
});

test("after signing in again in another window, a customer can continue in the first one at once", async ({ page, context, code }) => {
  await start(page, "retail", code);
  await find(page, "Transfer Money");
  await pick(page, "Transfer To", /Ravi Menon/);
  await page.getByRole("textbox", { name: "Amount" }).fill("150");
  const other = await context.newPage();
  await other.goto("/");
  await logIn(other, "retail");
  // Waits until the second login is complete, so that the first window is tested against the new
  // session.
  await other.getByText("4121").first().waitFor();
  // The first window is neither reloaded nor signed in again: its entries and its next request
  // must simply work.
  await press(page, "Review");
  await expect(page.getByText("You initiated a request for")).toBeVisible();
});

test("a customer who cancels a second login in another window can continue in the first one", async ({ page, context, site, code }) => {
  // Pages opened at `address` get the bank's answer to a login only after handOver(). This lets
  // the test act when the bank has already dealt with the login but the browser doesn't know yet.
  const { address, arrived, handOver } = await holdAnswers(site, "/j_security_check");
  await start(page, "retail", code);
  await page.goto(`${address}/home.html`);
  await find(page, "Transfer Money");
  await pick(page, "Transfer To", /Ravi Menon/);
  await page.getByRole("textbox", { name: "Amount" }).fill("150");
  const other = await context.newPage();
  await other.goto(address);
  await logIn(other, "retail");
  await arrived; // the bank has ended the first session
  // Moving on to another function of the login page cancels the login that is still waiting.
  await other.getByRole("button", { name: "Forgot User ID" }).click();
  handOver();
  // Polled, since the session becomes valid again only after the late answer has been handled. The
  // first window must not send its form before that.
  await expect.poll(async () => (await page.request.get(`${address}/pern/v1/me`)).status()).toBe(200);
  await press(page, "Review");
  await expect(page.getByText("You initiated a request for")).toBeVisible();
});

test("a customer keeps an open application if they cancel a second login in another window", async ({ page, context, site, code }) => {
  const { address, arrived, handOver } = await holdAnswers(site, "/j_security_check");
  // The application is opened through the same address, so that both windows are served from one
  // origin.
  await apply(page, code, address);
  const other = await context.newPage();
  await other.goto(address);
  await logIn(other, "retail");
  await arrived; // the bank has replaced the first session
  await other.getByRole("button", { name: "Forgot User ID" }).click();
  handOver();
  await expect.poll(async () => (await page.request.get(`${address}/pern/v1/me`)).status()).toBe(200);
  page.on("dialog", (question) => question.accept());
  // Forces the page to get the application from the bank, which needs a valid session; the text on
  // the screen alone would prove nothing. The handler above accepts a question that the browser
  // may ask before the reload.
  await page.reload();
  await expect(page.getByRole("heading", { name: "You are applying for Savings Plus" })).toBeVisible();
});

test("a login without a response ends when the same user logs in in another window, where the session stays valid", async ({
  page,
  context,
  site,
}) => {
  const { address, arrived, handOver } = await holdAnswers(site, "/j_security_check");
  await page.goto(address);
  await logIn(page, "retail");
  await arrived;
  const other = await context.newPage();
  await other.goto(address);
  await logIn(other, "retail");
  // The second login must be complete before the first one gets its answer; the opposite order
  // would test something else.
  await other.getByRole("button", { name: "Options Menu" }).waitFor();
  handOver(); // the bank has ended the session of this login in the meantime
  // The button can be used again, so the first window isn't left waiting for a login that no
  // longer counts.
  await expect(page.getByRole("button", { name: "LOGIN", exact: true })).toBeEnabled();
  // Opens a screen that needs the bank's data, which shows that the late answer hasn't harmed the
  // newer session.
  await find(other, "View Profile");
  await expect(other.getByText("Personal Information")).toBeVisible();
});

for (const way of ["Back", "Esc"])
  test(`${way} cancels a login that was accepted, if the home page hasn't come yet, and the next person can log in`, async ({
    page,
    site,
    isMobile,
  }) => {
    test.skip(way === "Esc" && isMobile, "the oldest browsers don't report it");
    // Here the home page is held back, not the answer to the login: the bank has accepted the
    // user, but the browser still shows the login page.
    const { address, handOver } = await holdAnswers(site, "/home.html", Number.POSITIVE_INFINITY);
    await page.goto(address);
    // The browser may also request the page in advance, while the user is still typing.
    const opened = () => page.waitForRequest((request) => request.isNavigationRequest() && request.url().endsWith("/home.html"));
    const opening = opened();
    await logIn(page, "retail");
    // Cancelling makes sense only once the browser has begun to load the home page.
    await opening;
    if (way === "Back")
      page.goBack().catch(() => {}); // fails, since no other document loads
    else await (await page.context().newCDPSession(page)).send("Page.stopLoading"); // a key would only reach the page
    await expect(page.getByRole("button", { name: "LOGIN", exact: true })).toBeEnabled();
    // The next person at this device must not find the password of the one who cancelled.
    await expect(page.getByLabel("Password", { exact: true })).toHaveValue("");
    // The session that the bank had already opened has to be ended as well. The request for this
    // runs in the background, hence the polling.
    await expect.poll(async () => (await page.request.get("/pern/v1/me")).status()).toBe(401);
    // Set up before the second login, so that its navigation can't be missed.
    const openingAgain = opened();
    // The page may change its address in the meantime. Playwright itself can't run anything in it while the next page loads.
    await page.evaluate(() => setTimeout(() => history.replaceState(history.state, ""), 1500));
    await logIn(page, "maker");
    await openingAgain;
    await page.waitForTimeout(2500); // neither this nor a slow page must count as stopped
    handOver();
    // The second login was never taken for a cancelled one, so the home page opens as soon as it
    // is released.
    await expect(page.getByRole("button", { name: "Options Menu" })).toBeVisible();
  });
