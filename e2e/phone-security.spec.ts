/*
 * Tests the app's other ways to sign in, by PIN, pattern or fingerprint, with a key store that
 * exists only in memory. Before each test, answers for the biometric plug-in are added to the
 * `phone` fixture; they share `store` and `finger`, which tests can read or change. `choose` opens
 * the app, signs in and proves the password, which leads to the set-up of the chosen method; tests
 * then sign out and try that method on the login page.
 */
import type { Page } from "@playwright/test";
import { expect, type Phone, test } from "./phone-app";
import { find, press } from "./signed-in";
import { logIn } from "./visitor";

test.skip(({ isMobile }) => !isMobile, "There is no such app on a desktop.");

/** The phone's key store. It returns some entries only after a fingerprint; `finger.code` is the error if that is refused. */
const finger = { code: "" };
/**
 * Entries that need a fingerprint are kept under their key plus " by finger", the others under the
 * key alone. Data stored with `accessControl` under "pin_pattern_token" is thus found at
 * "pin_pattern_token by finger".
 */
const store = new Map<string, string>();

// Both objects can outlive a test, so a refusal or an entry from one test could otherwise reach
// the next.
test.beforeEach(({ phone }) => {
  finger.code = "";
  store.clear();
  const give = (kept: string, code?: string) => {
    // A refusal wins even if the entry exists. The fixture catches the error and hands its message
    // and code to the app.
    if (code || !store.has(kept)) throw Object.assign(new Error("No data found"), { code });
    return { value: store.get(kept) };
  };
  // The fixture's other answers stay in place. `getData` looks under the plain key only, so it
  // can't read an entry that needs a fingerprint, while `isDataSaved` reports both kinds.
  // `deleteData` empties the whole store, whatever key is given.
  Object.assign(phone.answers, {
    "NativeBiometric.isAvailable": () => ({ strongBiometryIsAvailable: true, biometryType: 3 }),
    "NativeBiometric.setData": ({ key, value, accessControl }) => void store.set(accessControl ? `${key} by finger` : key!, value!),
    "NativeBiometric.getData": ({ key }) => give(key!),
    "NativeBiometric.getSecureData": ({ key }) => give(`${key} by finger`, finger.code),
    "NativeBiometric.isDataSaved": ({ key }) => ({ isSaved: store.has(key!) || store.has(`${key} by finger`) }),
    "NativeBiometric.deleteData": () => store.clear(),
  } satisfies Phone["answers"]);
});

/** Signs in, and asks to set up another way to sign in. */
async function begin(page: Page, user: string): Promise<void> {
  await page.getByLabel("Enable Alternate Login").check();
  await logIn(page, user);
  await page.getByRole("button", { name: "Disallow" }).click();
}

async function prove(page: Page): Promise<void> {
  await page.getByLabel("Enter Password").fill("Sandbox@1");
  await press(page, "Proceed");
  // `exact` is needed because "Allow" would otherwise match "Disallow" too: names are compared by
  // part and without regard to case.
  await page.getByRole("button", { name: "Allow", exact: true }).click();
}

/** Signs in, and chooses how to sign in from now on, e.g. "Pin". */
async function choose(page: Page, phone: Phone, method: string): Promise<void> {
  await phone.open();
  await begin(page, "retail");
  await page.getByRole("radio", { name: method }).check();
  await press(page, "Proceed");
  await prove(page);
}

async function signOut(page: Page): Promise<void> {
  await page.getByRole("button", { name: "Options Menu" }).click();
  await page.getByRole("menuitem", { name: "Logout" }).click();
}

async function typePin(page: Page, button: string, pin = "13579"): Promise<void> {
  await page.getByRole("button", { name: button }).click();
  // Keys go to whatever has the focus, so digits typed earlier could be lost. No button is pressed
  // at the end: the app tries the PIN after its last digit.
  await expect(page.getByRole("textbox").first()).toBeFocused();
  await page.keyboard.type(pin);
}

async function draw(page: Page): Promise<void> {
  for (const dot of [1, 4, 7, 8]) await page.getByRole("button", { name: `Dot ${dot}` }).press("Space");
  await page.getByRole("button", { name: "Dot 8" }).press("Enter");
}

async function setPattern(page: Page): Promise<void> {
  await draw(page);
  await press(page, "Proceed");
  // Both steps use the same dots and button, so without this wait, the second pattern could be
  // drawn in the first step.
  await expect(page.getByRole("heading", { name: "Confirm Pattern" })).toBeVisible();
  await draw(page);
  await press(page, "Proceed");
  await press(page, "Ok");
}

test("the phone app's pages refuse inline event handlers", async ({ page, phone }) => {
  await phone.open();
  await page.getByLabel("User ID").waitFor();
  // An attribute set by a script counts as an inline handler, which a content security policy can
  // block. `click` runs handlers before it returns, so the title already shows whether this one
  // ran.
  const harmed = await page.evaluate(() => {
    const button = document.createElement("button");
    button.setAttribute("onclick", "document.title = 'harmed'");
    button.click();
    return document.title;
  });
  expect(harmed).not.toBe("harmed");
});

test("a PIN signs in until alternate login is switched off for the phone", async ({ page, phone }) => {
  await choose(page, phone, "Pin");
  await expect(page.getByRole("textbox").first()).toBeFocused();
  await page.keyboard.type("13579");
  await press(page, "Proceed");
  await expect(page.getByRole("textbox", { name: "Confirm Pin" })).toBeFocused();
  await page.keyboard.type("13579");
  await press(page, "Skip");
  await press(page, "Ok");
  await signOut(page);

  await typePin(page, "Login with Pin", "13570");
  await expect(page.getByRole("alert")).toBeVisible();
  // Typed without a click, so the refused PIN must have been cleared and the field must have the
  // focus again.
  await page.keyboard.type("13579");
  await page.getByRole("button", { name: "Options Menu" }).waitFor();
  await find(page, "Security Settings");
  await expect(page.getByRole("button", { name: "Manage Touch ID" })).toBeVisible();
  await expect(page.getByText("Set Wearable Pin"), "hidden, since no package connects to a watch").toBeHidden();
  await press(page, "Alternate Login");
  await page.getByRole("switch", { name: "Android Devices" }).uncheck();
  await expect(page.getByRole("switch", { name: "Android Devices" })).toBeDisabled();
  await signOut(page);
  await typePin(page, "Login with Pin");
  await expect(page.getByRole("alert")).toBeVisible();
});

test("a pattern signs in, also after a wrong one", async ({ page, phone }) => {
  await choose(page, phone, "Pattern");
  await setPattern(page);
  await signOut(page);
  await page.getByRole("button", { name: "Login with Pattern" }).click();
  for (const dot of [3, 6, 9, 8]) await page.getByRole("button", { name: `Dot ${dot}` }).press("Space");
  await page.keyboard.press("Enter");
  await expect(page.getByRole("alert")).toBeVisible();
  await expect(page.getByRole("button", { name: "Dot 8" }), "the focus stays on the last dot for the next try").toBeFocused();
  await draw(page);
  await expect(page.getByRole("button", { name: "Options Menu" })).toBeVisible();
});

test("a new customer who goes through the first login is still offered to set up alternate login", async ({ page, phone }) => {
  await page.request.post("/sandbox/reset"); // each user has only one first login
  await phone.open();
  await begin(page, "newcomer");
  await page.getByLabel("Current Password").fill("Sandbox@1");
  await page.getByLabel("New Password", { exact: true }).fill("Harb0ur#view");
  await page.getByLabel("Re-enter Password").fill("Harb0ur#view");
  await press(page, "Submit");
  await press(page, "Cancel"); // alternate login is offered here, and again at the end
  await press(page, "Skip");
  await page.getByRole("dialog").getByRole("button", { name: "Close" }).click();
  await page.getByLabel("I agree to the terms and conditions.").check();
  await press(page, "Accept");
  await press(page, "Go To Dashboard");
  await expect(page.getByText("Do you wish to setup Alternate Login?")).toBeVisible();
});

test("a phone's new user can sign in by fingerprint, but not after another fingerprint was added", async ({ page, phone }) => {
  await choose(page, phone, "Pattern");
  await setPattern(page);
  await signOut(page);

  // The app isn't reopened: the second user signs in on the login page that the first one left,
  // with the first one's pattern still set up.
  await begin(page, "saver");
  await page.getByRole("radio", { name: "Touch ID" }).check();
  await press(page, "Proceed");
  await page.getByRole("dialog", { name: "Enable Alternate Login" }).getByRole("button", { name: "Yes" }).click();
  await prove(page);
  await press(page, "Ok");
  expect([...store.keys()], "nothing of the first user is left").toEqual(["pin_pattern_token by finger"]);
  // Compares whole values: the secret in the key store must not also be stored as a setting, which
  // can be read without a fingerprint.
  expect([...phone.preferences.values()]).not.toContain([...store.values()][0]);
  await signOut(page);

  const byFinger = page.getByRole("button", { name: "Login with Finger Print" });
  await byFinger.click();
  await signOut(page);
  // From here on, reading the entry fails although it is still in the store, and the app must
  // withdraw this way of signing in.
  finger.code = "21";
  await byFinger.click();
  await expect(page.getByRole("alert")).toContainText("has been modified");
  await expect(byFinger).toBeHidden();
});
