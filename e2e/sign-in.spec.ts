/*
 * Walks through signing in with one-time codes, captchas, wrong passwords, expired sessions and a
 * first login, and also covers the time before the app's code has arrived. For that, a test holds
 * the app's start script with holdApp before it opens the page, goes on at "commit", and waits
 * with called. It then acts on the page as it stands, and calls the returned function to let the
 * app take over. An enabled LOGIN button shows that the takeover is done.
 */
import type { Page } from "@playwright/test";
import { expect, test } from "./journey";
import { logIn, readCaptcha, sent } from "./visitor";

/** Checks that the header shows the user's menu, which only signed-in pages have. */
const signedIn = (page: Page) => expect(page.getByRole("button", { name: "Options Menu" })).toBeVisible();

// Both codes are typed without naming a field, so the code field must have the focus, and after
// the refusal it must take a new code without being emptied by the test.
test("after a login with a one-time code, the page opens that the customer had asked for", async ({ page }) => {
  await page.goto("/home.html?module=term-deposits");
  await logIn(page, "careful");
  await page.getByText("OTP has been sent").waitFor();
  await page.keyboard.type("000000");
  await expect(page.getByRole("alert").filter({ hasText: "The OTP entered is invalid" })).toBeVisible();
  await page.keyboard.type(await sent(page, "Sign in"));
  await expect(page.getByRole("heading", { name: "Term Deposits" })).toBeVisible();
});

test("a company's maker signs in after a wrong password", async ({ page }) => {
  await page.goto("/");
  await logIn(page, "maker", "guess");
  await expect(page.getByRole("alert").filter({ hasText: "Invalid Username and/or Password" })).toBeVisible();
  await readCaptcha(page);
  await logIn(page, "maker");
  await signedIn(page);
});

/** Delays the app's start, as a slow connection or processor does. Returns a function that lets it load. */
async function holdApp(page: Page): Promise<() => void> {
  // The promise runs its callback at once, so arrive is already the real resolve function when it
  // is returned.
  let arrive = () => {};
  const arrived = new Promise<void>((resolve) => {
    arrive = resolve;
  });
  // Requests wait rather than fail. They share one promise, so a call of arrive releases those
  // that are waiting and lets later ones pass immediately. The route has to exist before the page
  // is opened, or the script could get through.
  await page.route("**/assets/start-*.js", (route) => arrived.then(() => route.continue()));
  return arrive;
}

/** Waits until the page requests the app. Everything that is visible before the app has loaded is there by then. */
const called = (page: Page) => page.locator("head script[src*='/assets/index-']").waitFor({ state: "attached" });

test("the browser's back/forward cache gets no page with a password, even if the app hasn't loaded yet", async ({ page }) => {
  const arrive = await holdApp(page);
  // The default would wait for the load event, which a held script can delay.
  await page.goto("/", { waitUntil: "commit" });
  await called(page);
  await page.getByLabel("Password", { exact: true }).fill("Sandbox@1");
  const left = await page.evaluate(() => {
    // Listeners run before dispatchEvent returns, so the inputs are counted after the page has
    // reacted to being stored and before it is told that it is shown again.
    dispatchEvent(new PageTransitionEvent("pagehide", { persisted: true }));
    const { length } = document.querySelectorAll("input");
    dispatchEvent(new PageTransitionEvent("pageshow", { persisted: true }));
    return length;
  });
  expect(left).toBe(0); // a restored page can be used until it has reloaded
  await expect(page.getByLabel("Password", { exact: true })).toHaveValue("");
  arrive();
  await expect(page.getByRole("button", { name: "LOGIN", exact: true })).toBeEnabled();
  await expect(page.getByLabel("Password", { exact: true })).toHaveValue("");
});

/** Returns the position, size and colours of all visible elements. */
const look = (page: Page) =>
  page.locator("main *").evaluateAll((elements) =>
    elements.flatMap((element) => {
      const { color, backgroundColor, visibility } = getComputedStyle(element);
      // Elements without a box, as under display: none, and those with another visibility add
      // nothing, since flatMap drops an empty list. A visible one becomes one line of text, such
      // as "BUTTON 10 20 100 40" followed by its two colours.
      if (!element.getClientRects().length || visibility !== "visible") return [];
      const { x, y, width, height } = element.getBoundingClientRect();
      return [element.tagName, x, y, width, height, color, backgroundColor].join(" ");
    }),
  );

test("the sign-in page is there before the app has loaded, and stays the same when the app takes over", async ({ page }) => {
  const arrive = await holdApp(page);
  await page.goto("/", { waitUntil: "commit" });
  await called(page);
  const seen = await look(page);
  // Two empty lists would be equal, too, so there has to be something to compare.
  expect(seen.length).toBeGreaterThan(50);
  await expect(page.getByRole("main", { name: await page.title(), exact: true })).toBeVisible();
  arrive();
  await expect(page.getByRole("button", { name: "LOGIN", exact: true })).toBeEnabled();
  expect(await look(page)).toEqual(seen);
});

test("a user can sign in with what was typed before the app had loaded", async ({ page }) => {
  const arrive = await holdApp(page);
  await page.goto("/", { waitUntil: "commit" });
  await called(page);
  await page.keyboard.type("retail"); // the form has the focus from the start
  await page.getByLabel("Password", { exact: true }).fill("Sandbx@1");
  // Puts the caret between "Sandb" and "x@1". Enter must do nothing while the button is disabled.
  // After the takeover, typing "o" gives Sandbox@1, but only if the text, the focus and the
  // caret's place have all been kept.
  for (const key of ["ArrowLeft", "ArrowLeft", "ArrowLeft", "Enter"]) await page.keyboard.press(key);
  const login = page.getByRole("button", { name: "LOGIN", exact: true });
  await expect(login).toBeDisabled();
  // Keeps hold of this very element. If the app put a new form in its place, the old one would no
  // longer be connected to the document.
  const form = await page.locator("form").elementHandle();
  arrive();
  await expect(login).toBeEnabled();
  expect(await form!.evaluate((element) => element.isConnected)).toBe(true); // a screen reader would announce a new form
  await page.keyboard.type("o");
  await page.keyboard.press("Enter");
  await signedIn(page);
});

test("if links are pressed before the app has loaded, the last one opens afterwards", async ({ page }) => {
  const arrive = await holdApp(page);
  await page.goto("/", { waitUntil: "commit" });
  await called(page);
  await page.getByRole("button", { name: "Forgot User ID" }).click();
  await page.getByRole("button", { name: "Products", exact: true }).click(); // replaces the first choice
  arrive();
  await expect(page.getByRole("heading", { name: /^Welcome To/ })).toBeVisible();
});

test("text that is entered while the app takes over the form is used, too", async ({ page }) => {
  await page.addInitScript(() => {
    const { getItem } = Storage.prototype;
    Storage.prototype.getItem = function (key) {
      // The form reads this when the app takes it over.
      if (key === "login-refused")
        for (const [id, text] of Object.entries({ login_username: "retail", login_password: "Sandbox@1" })) {
          const field = document.querySelector<HTMLInputElement>(`#${id}`);
          // Setting the value by script fires no input event, so listeners can't tell the app
          // about the text. It has to read the fields themselves.
          if (field) field.value = text;
        }
      return getItem.call(this, key);
    };
  });
  await page.goto("/");
  // The click waits until the button is enabled. The test types nothing itself, so the login
  // depends on the text from the script above.
  await page.getByRole("button", { name: "LOGIN", exact: true }).click();
  await signedIn(page);
});

test("if the app doesn't load, the sign-in page asks to check the connection", async ({ page }) => {
  await holdApp(page);
  await page.goto("/", { waitUntil: "commit" });
  await called(page);
  const notice = page.getByText("Please Check your Internet Connection");
  await expect(notice).toBeHidden();
  await expect(notice).toBeVisible(); // ten seconds later
});

test("if the browser blocks storage, the page asks to allow cookies", async ({ page }) => {
  await page.addInitScript(() => {
    for (const name of ["localStorage", "sessionStorage"])
      Object.defineProperty(window, name, {
        // Merely reading the property throws, as in a browser that blocks storage, so code that
        // only tests whether localStorage exists fails as well.
        get() {
          throw new DOMException("Access is denied for this document.", "SecurityError");
        },
      });
  });
  await page.goto("/");
  await expect(page.getByText("Please allow cookies for this page: your bank needs them.")).toBeVisible();
});

test("nothing on the sign-in page moves when it finds out that the user is still logged in", async ({ page }) => {
  await page.goto("/");
  await logIn(page, "retail");
  await signedIn(page);
  // Each of the two requests is slowed by a second in turn, so that each is once the last to be
  // answered.
  for (const last of ["me", "enumerations/locale"]) {
    const another = await page.context().newPage();
    await another.route(`**/${last}`, (route) => setTimeout(() => route.continue(), 1000));
    await another.goto("/");
    await expect(another.getByText("You are still logged in.")).toBeVisible();
    await expect(another.getByLabel("Select Language")).toBeVisible();
    const moved = await another.evaluate(
      () =>
        new Promise<number>((resolve) => {
          // With buffered, shifts from before the observer existed are reported, too. The first
          // list of entries settles the promise with its length; if none comes within 500 ms, the
          // timer settles it with 0. Whichever is second has no effect.
          new PerformanceObserver((list) => resolve(list.getEntries().length)).observe({ type: "layout-shift", buffered: true });
          setTimeout(resolve, 500, 0);
        }),
    );
    expect(moved, `${last} answered last`).toBe(0);
    await expect(another.getByLabel("User ID")).toBeFocused(); // typing isn't interrupted
  }
});

test("a locked customer can type, even if the button that unlocks the user loads late", async ({ page }) => {
  await page.route("**/assets/*unlock-way-*.js", (route) => setTimeout(() => route.continue(), 1000));
  await page.goto("/?p_error_code=TLV-5");
  // Has to come before the check of the focus, which could otherwise pass before the late button
  // is there.
  await expect(page.getByRole("alert").getByRole("button", { name: "Unlock User ID" })).toBeVisible();
  await expect(page.getByLabel("User ID")).toBeFocused();
});

test("entries never appear in an address, even if a password manager submits the form without the app", async ({ page }) => {
  const opened: string[] = [];
  page.on("request", (request) => request.isNavigationRequest() && opened.push(new URL(request.url()).search));
  const arrive = await holdApp(page);
  await page.goto("/", { waitUntil: "commit" });
  await called(page);
  const submit = async () => {
    await page.getByRole("textbox", { name: "User ID" }).fill("retail");
    // Calling submit() skips the form's submit event and its validation, so a submit handler can't
    // stop it.
    await page.locator("form").evaluate((form: HTMLFormElement) => form.submit());
    await page.waitForTimeout(300); // the browser would load the next page a little later
  };
  await submit();
  arrive();
  await expect(page.getByRole("button", { name: "LOGIN", exact: true })).toBeEnabled();
  await submit();
  await page.getByRole("button", { name: "Unlock User ID" }).click();
  await page.getByRole("heading", { name: "Unlock User ID" }).waitFor();
  await submit();
  // The one entry is the visit itself. A submission that left the page would have added another.
  expect(opened).toEqual([""]);
});

test("before the app has loaded, the sign-in page is visible only if the app will show the same", async ({ browser, baseURL }) => {
  const phone = "Mozilla/5.0 (Linux; Android 15) quma-mobile";
  const visits = [
    { address: "/", sees: true },
    { address: "/?module=login", sees: true },
    { address: "/?module=adminlogin" },
    { address: "/?module=pre-login" },
    { address: "/?module=epi-transaction&epiRefId=1" },
    { address: "/?homeModule=locator&homeComponent=locator" },
    { address: "/", stored: { "user-locale": "fr" } },
    { address: "/", stored: { "signed-out": "1" } },
    { address: "/", userAgent: phone },
  ];
  for (const { address, sees = false, stored = {}, userAgent } of visits) {
    // Called on the browser, newPage opens a context of its own, so what one visit stores can't
    // reach the next.
    const page = await browser.newPage({ baseURL, userAgent });
    await page.addInitScript((entries) => Object.assign(localStorage, entries), stored);
    await holdApp(page);
    await page.goto(address, { waitUntil: "commit" });
    await called(page);
    // isVisible doesn't wait, so called has to come first. The address and the stored entries are
    // on both sides so that a failure shows which visit it was.
    expect([address, stored, await page.getByLabel("User ID").isVisible()]).toEqual([address, stored, sees]);
    await page.close();
  }
});

test("an administrator signs in at the staff's own page, after misreading the captcha", async ({ page }) => {
  await page.goto("/index.html?module=adminlogin");
  await page.getByAltText("Image Captcha").waitFor();
  await page.getByLabel("Enter Captcha").fill("wrong");
  await logIn(page, "adminmaker");
  await expect(page.getByRole("alert").filter({ hasText: "Invalid Captcha" })).toBeVisible();
  await readCaptcha(page);
  await logIn(page, "adminmaker");
  await signedIn(page);
  await page.waitForLoadState("networkidle"); // the first request after the expiry reports it, and must not come from the old page
  await page.goto("about:blank");
  await page.request.post("/sandbox/expire");
  await page.goto("/home.html");
  await expect(page.getByRole("status").filter({ hasText: "Your session has expired." })).toBeVisible();
});

test("a new customer has to change the password and accept the terms at the first login, and then reaches the dashboard", async ({
  page,
}) => {
  await page.request.post("/sandbox/reset"); // each user has only one first login
  await page.goto("/");
  await logIn(page, "newcomer");
  await page.getByLabel("Current Password").fill("Sandbox@1");
  await page.getByLabel("New Password", { exact: true }).fill("Harb0ur#view");
  await page.getByLabel("Re-enter Password").fill("Harb0ur#view");
  await page.getByRole("button", { name: "Submit" }).click();
  await page.getByRole("button", { name: "Skip" }).click();
  // Accepting without the tick must be refused. The refusal is a dialog, which has to be closed
  // before the checkbox is used.
  await page.getByRole("button", { name: "Accept" }).click();
  await expect(page.getByText("Please accept the terms and conditions")).toBeVisible();
  await page.getByRole("dialog").getByRole("button", { name: "Close" }).click();
  await page.getByLabel("I agree to the terms and conditions.").check();
  await page.getByRole("button", { name: "Accept" }).click();
  await page.getByRole("button", { name: "Go To Dashboard" }).click();
  await expect(page.getByRole("button", { name: "Search" })).toBeVisible(); // only available after the first login is complete
});
