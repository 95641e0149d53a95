/*
 * Checks what a page does when code that it loads on demand can't be had, either because a newer
 * release has replaced the files or because the browser is offline. The release is simulated by
 * intercepting requests, and only after the page has started, so that the code loaded until then
 * keeps running as the older version. In the first case the page has to offer a reload; in the
 * second, a further try has to succeed.
 */
import type { Page } from "@playwright/test";
import { expect, test } from "./journey";
import { find, press, start } from "./signed-in";
import { logIn } from "./visitor";

/** Simulates a new release: the files of the current page are gone, and the start page names others. */
async function release(page: Page): Promise<void> {
  // Fails as a lost connection would, so the page can't tell the cause from the error itself.
  await page.route("**/assets/**", (route) => route.abort("internetdisconnected"));
  // Matches addresses that end in "/" or "/home.html". A fetch gets a start page that names an
  // unknown script, which is how the page can notice the release; real navigations pass through to
  // the server.
  await page.route(/\/(home\.html)?$/, (route) =>
    route.request().resourceType() === "fetch" ? route.fulfill({ body: '<script src="/assets/later.js">' }) : route.fallback(),
  );
}

const notice = (page: Page) => page.getByRole("alert").filter({ hasText: "A new version of this app is available" });

test("a login page that is older than the bank's latest release offers to load the new one", async ({ page }) => {
  // "commit" returns before the page has finished loading, so that release() can cut off what
  // would otherwise be loaded while the user types.
  await page.goto("/", { waitUntil: "commit" });
  await page.getByLabel("User ID").waitFor();
  await release(page);
  await logIn(page, "retail");
  await expect(notice(page)).toBeVisible();
  // The failure must not be blamed on the connection, although the requests failed that way.
  await expect(page.getByText("Please Check your Internet Connection")).toHaveCount(0);
  // Without this, the reloaded page couldn't get its files either.
  await page.unrouteAll();
  await notice(page).getByRole("button", { name: "Reload" }).click();
  await logIn(page, "retail");
  await expect(page).toHaveURL(/home\.html/);
});

test("a button whose code belongs to an older release also offers to load the new one", async ({ page, code }) => {
  await start(page, "retail", code);
  await find(page, "Account Statement");
  // The screen's own code must be loaded before the release, so that the button's code is what
  // fails.
  await page.getByRole("table").first().waitFor();
  await release(page);
  await press(page, "Download PDF");
  await expect(page.getByText("We couldn't load this.")).toBeVisible();
  await expect(notice(page)).toBeVisible();
});

test("code that couldn't be loaded offline is loaded at the next try", async ({ page, code, context }) => {
  await start(page, "retail", code);
  await find(page, "Account Statement");
  await page.getByRole("table").first().waitFor();
  await context.setOffline(true);
  await press(page, "Download PDF");
  await expect(page.getByText("We couldn't load this.")).toBeVisible();
  await context.setOffline(false);
  // Starts to listen before the click, or a quick download could be missed.
  const download = page.waitForEvent("download");
  await press(page, "Download PDF");
  await download;
});
