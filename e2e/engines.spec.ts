import { writeFileSync } from "node:fs";
import { type Engine, engines } from "./engines";
import { holdAnswers } from "./hold-answers";
import { expect, test as journey } from "./journey";

/** These journeys start browsers of their own, so only the sandbox is reset. */
const test = journey.extend({ quiet: ({ request }, use) => request.post("/sandbox/reset").then(() => use(undefined)) });

const button = (name: string) => `//main//button[normalize-space()="${name}"]`;
const field = (label: string) => `//input[@id=//label[starts-with(normalize-space(), "${label}")]/@for]`;

/**
 * Signs in and expects a home page without errors. Skips the sign-in page: its scripts may not have loaded yet when a driver presses its
 * button.
 */
async function signIn(browser: Engine, site: string, user: string): Promise<void> {
  await browser.open(`${site}/oauthredirect.html`);
  await browser.run(async (name) => {
    const headers = name.startsWith("admin") ? { usertype: "ADMIN" } : undefined;
    const body = new URLSearchParams({ j_username: name, j_password: "Sandbox@1" });
    await fetch("/pern/j_security_check", { method: "POST", headers, body });
  }, user);
  await browser.open(`${site}/home.html`);
  expect(await browser.run(openEntry, []), user).toEqual([]);
  await browser.see('//nav[@aria-label="Menu"]//ul');
}

/** Returns the path through the menu to each entry, except "Logout". */
async function findEntries(): Promise<string[][]> {
  const found: string[][] = [];
  const look = async (list: Element, way: string[]) => {
    for (const item of list.children) {
      const entry = item.querySelector("button")!;
      const name = entry.textContent!;
      while (entry.ariaExpanded === "false") {
        entry.click();
        await new Promise((resolve) => setTimeout(resolve, 10)); // the menu may still be about to show the current page
      }
      if (entry.ariaExpanded) await look(item.querySelector("ul")!, [...way, name]);
      else if (name !== "Logout") found.push([...way, name]);
    }
  };
  await look(document.querySelector("nav[aria-label=Menu] ul")!, []);
  return found;
}

/** Opens a menu entry by its path, or stays on the home page if the path is empty. Returns the errors that occur or are shown. */
async function openEntry(way: string[]): Promise<string[]> {
  const faults: string[] = [];
  // ResizeObserver's notices about sizes come without an error.
  const noteError = ({ message, error }: ErrorEvent) => void (error && faults.push(message));
  addEventListener("error", noteError);
  const pause = () => new Promise((resolve) => setTimeout(resolve, 20));
  let list = document.querySelector("nav[aria-label=Menu] ul");
  for (const name of way) {
    const item = [...list!.children].find((one) => one.querySelector("button")!.textContent === name)!;
    const entry = item.querySelector("button")!;
    if (entry.ariaExpanded !== "true") {
      entry.click();
      await pause();
    }
    list = item.querySelector("ul");
  }
  let still = 0;
  for (let tries = 0; still < 5 && tries < 1000; tries++) {
    still = document.querySelector("main")?.textContent && !document.querySelector("[data-busy], .mantine-Skeleton-root") ? still + 1 : 0;
    await pause();
  }
  removeEventListener("error", noteError);
  if (!still) faults.push("never there");
  const broken = /isn't available (?:here )?yet|we couldn't (?:show|load)/i.exec(document.body.textContent);
  return [...faults, ...(broken ?? [])];
}

/**
 * Returns the app's files that were downloaded more than once. In a private window, a browser may not cache a file for the next request.
 */
function findFetchedTwice(): string[] {
  const fetched = (performance.getEntriesByType("resource") as PerformanceResourceTiming[])
    .filter(({ name, transferSize }) => name.includes("/assets/") && transferSize > 0)
    .map(({ name }) => name);
  return fetched.filter((name, at) => fetched.indexOf(name) < at);
}

/** The users whose menus are opened entry by entry, by browser. All users in both browsers would take twice as long. */
const menus = { Firefox: ["maker", "adminmaker"], WebKit: ["retail"] };

for (const [name, { program, start }] of Object.entries(engines))
  test.describe(name, () => {
    test.skip(!program, `There is no ${name} on the path.`);

    let browser: Engine;
    test.beforeEach(async ({ site }) => {
      browser = await start(Number(new URL(site).port) - 10_000); // one port per site
    });
    test.afterEach(() => browser.close());

    for (const user of menus[name as keyof typeof menus])
      test(`every menu entry opens a complete screen for ${user}`, async ({ site }) => {
        test.setTimeout(600_000);
        await signIn(browser, site, user);
        const ways = await browser.run(findEntries);
        expect(ways.length).toBeGreaterThan(20);
        const faults: string[] = [];
        for (const way of ways) for (const fault of await browser.run(openEntry, way)) faults.push(`${way.join(" > ")}: ${fault}`);
        expect(faults).toEqual([]);
      });

    test("the home pages of staff, companies and customers load without errors, and a transfer can be made", async ({ site }) => {
      for (const user of ["adminmaker", "maker", "retail"]) await signIn(browser, site, user);
      expect(await browser.run(findFetchedTwice)).toEqual([]);
      await browser.run(() => document.documentElement.style.setProperty("--reading-time", "0s"));
      expect(await browser.run(openEntry, ["Transfer Money", "Transfer Money"])).toEqual([]);
      await browser.press(field("Transfer To"));
      await browser.press('//*[@role="option"][contains(., "Ravi Menon")]');
      await browser.type(field("Amount"), "400");
      await browser.press(button("Review"));
      // An animation with a duration of 0 counts as finished before its first frame, but has no start time yet.
      const isRead = () => document.getAnimations().every(({ playState, startTime }) => playState === "finished" && startTime !== null);
      await browser.see(button("Proceed"));
      await expect.poll(() => browser.run(isRead)).toBe(true);
      await browser.press(button("Proceed"));
      await browser.see('//main[contains(., "Transaction Completed Successfully.")]');
    });

    test("Back cancels a login that was accepted, if the home page hasn't come yet", async ({ site }) => {
      const { address } = await holdAnswers(site, "/home.html", Number.POSITIVE_INFINITY);
      await browser.open(address);
      await browser.see("//form[not(@data-drawn)]");
      // After pressing a button, the driver waits for the next page. So the page itself has to go back.
      await browser.run(() => addEventListener("beforeunload", () => setTimeout(() => history.back(), 500), { once: true }));
      await browser.type(field("User ID"), "retail");
      await browser.type(field("Password"), "Sandbox@1");
      await browser.press(button("LOGIN"));
      const isEmpty = () => document.querySelector<HTMLInputElement>("[type=password]")?.value === "";
      await expect.poll(() => browser.run(isEmpty)).toBe(true);
      await expect.poll(() => browser.run(async () => (await fetch("/pern/v1/me")).status)).toBe(401);
    });

    // WebKit's driver doesn't print.
    if (name === "Firefox")
      test("the home page, a list and a long form are printed with content on the first sheet", async ({ site }, info) => {
        test.setTimeout(300_000);
        const sheets: [text: string, file: string][] = [];
        const print = async (text: string) => {
          const file = info.outputPath(`${sheets.length}.pdf`);
          writeFileSync(file, await browser.print(), "base64");
          sheets.push([text, file]);
        };
        await signIn(browser, site, "retail");
        await print("Salary Account");
        expect(await browser.run(openEntry, ["Transfer Money", "Inquiries", "Fund Transfer History"])).toEqual([]);
        await print("₹ 75,000.00");
        await signIn(browser, site, "adminmaker");
        expect(await browser.run(openEntry, ["Controls and Monitoring", "Audit Log"])).toEqual([]);
        await print("Reference Number");
        for (const [text, file] of sheets) {
          await browser.open(`file://${file}`); // Firefox shows the PDF that it has printed
          await expect.poll(() => browser.run(() => document.querySelector(".textLayer")?.textContent)).toContain(text);
        }
      });
  });
