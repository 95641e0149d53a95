/*
 * Walks through the app in Hindi, once as a customer who pays and once as a company that opens a
 * statement. The translation files are merged into one object while the module loads, before
 * either test is registered, and the tests find most controls by looking up its keys. New wording
 * in those files therefore needs no change here, but a renamed or removed key does. Both tests
 * choose the language on the sign-in page first, as the Hindi labels exist only after that.
 */
import { readdirSync, readFileSync } from "node:fs";
import { expect, test } from "./journey";
import { press, start } from "./signed-in";

/**
 * The path is relative to the working directory, so the tests have to be run from the project's
 * root.
 */
const folder = "src/resources/translations/hi";
/** The Hindi texts. They are read from the files because the bank's translators may change them at any time. */
const texts = Object.assign(
  {},
  ...readdirSync(folder)
    .filter((file) => file.endsWith(".json"))
    .map((file) => JSON.parse(readFileSync(`${folder}/${file}`, "utf8"))),
);

/**
 * The merge is shallow: if two files have the same top-level key, the file read later replaces the
 * whole group. A missing group makes these lines throw, so the tests fail on loading rather than
 * halfway through a journey.
 */
const { labels } = texts["login-form"].loginForm;
const transfer = texts["payments-money-transfer"];
const { common } = texts.generic;
const search = texts.header.topProfile.labels.search;
const oneTimeCode = texts["otp-screen"].verificationcode;

test("a customer can sign in, pay and sign out in Hindi, and enter an amount in Devanagari digits", async ({ page, code }) => {
  await page.goto("/");
  await page.locator("select").selectOption({ label: "हिन्दी" });
  await page.getByLabel(labels.username).fill("careful");
  await page.getByLabel(labels.password, { exact: true }).fill("Sandbox@1");
  await page.getByRole("button", { name: labels.login, exact: true }).click();
  await page.getByLabel(oneTimeCode, { exact: true }).waitFor();
  // The code goes to whatever has the focus, hence the wait for its field just before. Asking for
  // the code after that wait also matters, because `code` returns the newest one at that moment.
  await page.keyboard.type(await code());
  await page.getByRole("button", { name: texts.header.openProfileLauncher }).waitFor();
  // A second tab in the same context shares the cookies and storage of the first. Its home page
  // must open with the Hindi launcher without another sign-in.
  const tab = await page.context().newPage();
  await tab.goto("/home.html");
  await tab.getByRole("button", { name: texts.header.openProfileLauncher }).waitFor();
  await tab.close();

  await page.keyboard.press("Control+K");
  await page.getByRole("combobox", { name: search }).fill("पैसे ट्रांसफर"); // without the dot that the menu's spelling has
  await page.keyboard.press("Enter");
  await page.getByRole("combobox", { name: transfer.transferTo }).click();
  await page.getByRole("option", { name: /Harbour Stores/ }).click();
  // These digits stand for 1234.50, which the next page must show as 1,234.50, in Latin digits and
  // with a separator.
  await page.getByRole("textbox", { name: transfer.amount }).fill("१२३४.५०");
  await page.getByRole("combobox", { name: texts["payments-common"].note }).click();
  await page.getByRole("option", { name: /Family/ }).click();
  await press(page, common.review);
  await expect(page.getByRole("main")).toContainText("1,234.50");
  await press(page, common.proceed);
  await page.getByLabel(oneTimeCode, { exact: true }).waitFor();
  await page.keyboard.type(await code());
  await page.keyboard.press("Enter");
  await expect(page.getByRole("main")).toContainText(texts["confirm-screen"].confirm.referenceNo);

  await page.getByRole("button", { name: texts.header.openProfileLauncher }).click();
  await page.getByRole("menuitem", { name: texts.header.topProfile.labels.logout }).click();
  // The label is the Hindi one, so this also checks that the language outlasts the session.
  await expect(page.getByLabel(labels.username)).toBeVisible();
});

test("a company's statement is in Hindi, though the home page doesn't need its texts", async ({ page, code }) => {
  await page.goto("/");
  await page.locator("select").selectOption({ label: "हिन्दी" });
  // The Hindi label shows that the language has changed before `start` takes over the page.
  await page.getByLabel(labels.username).waitFor();
  await start(page, "maker", code);
  await page.getByRole("button", { name: texts.header.openProfileLauncher }).waitFor();
  await page.keyboard.press("Control+K");
  await page.getByRole("combobox", { name: search }).fill(texts.menu.menu.groups["demand-deposit-transactions"]);
  await page.keyboard.press("Enter");
  const { description, refNo } = texts["account-activity"];
  // Being attached is enough here: a heading that is in the document but not visible on a small
  // screen still passes.
  for (const heading of [description, refNo]) await expect(page.getByText(heading, { exact: true }).first()).toBeAttached();
});
