import "./prepare.mjs";
import { spawn, spawnSync } from "node:child_process";
import { rmSync } from "node:fs";
import { join } from "node:path";
import { grown } from "./grow.mjs";
import { chromium as executablePath } from "./programs.mjs";
import { openTab } from "./tab.mjs";

// Measures how fast the app is, and compares it with the targets. `npm run bench -- 1000` measures growth with 1000 more screens.
const more = Number(process.argv[2] ?? 100);
const port = 20_000 + (process.pid % 10_000);
const site = `http://localhost:${port}`;

const { chromium } = await import("@playwright/test");
if (!executablePath) throw new Error("There is no Chromium on the path, and CHROMIUM doesn't name one.");
const browser = await chromium.launch({ executablePath });

/**
 * Visits the site in a browser that has never been there before. `slowness` is the factor by which its processor is slowed down.
 * @template T
 * @param {(page: import("@playwright/test").Page, transferred: () => number, tools: import("@playwright/test").CDPSession) => Promise<T>}
 * visit
 */
async function fresh(visit, slowness = 1) {
  const context = await browser.newContext({ baseURL: site, serviceWorkers: "block" });
  const page = await context.newPage();
  const tools = await context.newCDPSession(page);
  let bytes = 0;
  tools.on("Network.loadingFinished", ({ encodedDataLength }) => {
    bytes += encodedDataLength;
  });
  await tools.send("Network.enable");
  await tools.send("Emulation.setCPUThrottlingRate", { rate: slowness });
  const result = await visit(page, () => bytes / 1000, tools);
  await context.close();
  return result;
}

const signInPage = () =>
  fresh(async (page, transferred) => {
    await page.goto("/", { waitUntil: "networkidle" });
    return transferred();
  });

const largestPaint = (withApp = true) =>
  fresh(async (page) => {
    if (!withApp) await page.route("**/*.js", (script) => script.abort());
    await page.addInitScript(() => {
      const note = (/** @type {PerformanceObserverEntryList} */ list) => {
        document.documentElement.dataset.painted = String(list.getEntries().at(-1)?.startTime);
      };
      new PerformanceObserver(note).observe({ type: "largest-contentful-paint", buffered: true });
    });
    await page.goto("/", { waitUntil: "networkidle" });
    await page.waitForTimeout(2000); // a slow machine paints late
    return Number(await page.locator("html").getAttribute("data-painted"));
  }, 4);

/** @param {import("@playwright/test").Page} page */
async function signIn(page, user = "retail") {
  await page.request.post("/pern-auth/ext/j_security_check", { form: { j_username: user, j_password: "Sandbox@1" } });
  await page.goto("/home.html", { waitUntil: "networkidle" });
}

const signedInPage = () =>
  fresh(async (page, transferred) => {
    // Returns a home page that is designed, but empty. Playwright's own way to mock responses would disable the browser's cache.
    await page.addInitScript(() => {
      const ask = window.fetch;
      const empty = { dashboardDTO: { layout: { layout: { defaultLayout: [{}] } } } };
      window.fetch = async (...call) => (String(call[0]).includes("dashboards/modules") ? Response.json(empty) : ask(...call));
    });
    await signIn(page, "viewer"); // for this user, the app loads no widgets before it knows the layout
    return transferred();
  });

const firstOpening = () =>
  fresh(async (page) => {
    await signIn(page);
    return page.getByRole("button", { name: "Cheque Book Request" }).evaluate(async (entry) => {
      const start = performance.now();
      const passed = () => performance.now() - start;
      /** @type {HTMLElement} */ (entry).click();
      const isOpen = () => document.querySelector("main")?.textContent?.includes("Type of Cheque Book");
      while (!isOpen() && passed() < 5000) await new Promise(requestAnimationFrame);
      return passed();
    });
  });

/** Runs in each page and measures the time there. Measured from outside, it would include the tool's own work. */
const timed = `
  const now = () => performance.timeOrigin + performance.now();
  addEventListener("click", () => sessionStorage.setItem("pressed", now()), true);
  const look = () => {
    const main = document.querySelector("main");
    if (!main?.textContent?.includes("₹") || main.querySelector(".mantine-Skeleton-root")) requestAnimationFrame(look);
    else console.log(now() - sessionStorage.getItem("pressed"));
  };
  if (location.pathname === "/home.html") requestAnimationFrame(look);
`;

// The latency is in ms, the throughput in bytes per second.
const network = { offline: false, latency: 150, downloadThroughput: 200_000, uploadThroughput: 100_000 };

/** The time from pressing the login button until the home page shows all balances, in ms. */
async function lastBalance(phone = false) {
  const { run, send, logged, close } = await openTab(executablePath ?? "", phone ? "390,844" : "1280,800", [
    ["Network.enable"],
    ["Emulation.setCPUThrottlingRate", { rate: 4 }],
    ["Page.addScriptToEvaluateOnNewDocument", { source: timed }],
    ...(phone ? [/** @type {[string, object]} */ (["Network.emulateNetworkConditions", network])] : []),
  ]);
  await send("Page.navigate", { url: site });
  for (const [field, text] of Object.entries({ login_username: "retail", login_password: "Sandbox@1" })) {
    await run(`new Promise((there) => {
      const look = () => (document.getElementById("${field}") ? there(document.getElementById("${field}").focus()) : setTimeout(look, 100));
      look();
    })`);
    await send("Input.insertText", { text });
  }
  await new Promise((resolve) => setTimeout(resolve, 5000)); // users need at least this long to type
  const seen = logged();
  await run(`document.querySelector("form button[type=submit]").click()`);
  const time = await seen;
  await close();
  return time;
}

/** @param {() => Promise<number>} measure */
async function median(measure) {
  const figures = [];
  for (let time = 0; time < 5; time++) figures.push(await measure());
  return figures.sort((a, b) => a - b)[2] ?? 0;
}

/**
 * @template T
 * @param {() => Promise<T>} measure
 */
async function served(measure, cwd = ".") {
  const server = spawn(process.execPath, ["scripts/start.mjs"], { cwd, env: { ...process.env, PORT: String(port) } });
  process.once("exit", () => server.kill());
  while (!(await fetch(site).catch(() => undefined))) await new Promise((resolve) => setTimeout(resolve, 100));
  const result = await measure();
  server.kill();
  await new Promise((resolve) => server.on("exit", resolve));
  return result;
}

/** @param {string[]} command */
function seconds(command, cwd = ".") {
  const start = performance.now();
  spawnSync("npx", command, { cwd });
  return (performance.now() - start) / 1000;
}

/** @param {string} what @param {string} figure @param {string} aim */
const row = (what, figure, aim) => console.log(`${what.padEnd(58)}${figure.padStart(9)}   ${aim}`);

row("", "is", "should be");
const first = await served(async () => {
  const size = await signInPage();
  row("sign-in page, transferred", `${size.toFixed(0)} KB`, "at most 150 KB");
  row("signed-in page before its widgets, transferred", `${(await signedInPage()).toFixed(0)} KB`, "at most 250 KB");
  const bare = Math.max(400, await median(() => largestPaint(false))); // what the browser needs for the page's HTML alone
  row(
    "largest paint of the sign-in page, processor slowed 4 times",
    `${(await median(largestPaint)).toFixed(0)} ms`,
    `at most ${bare.toFixed(0)} ms`,
  );
  row("from login to the last balance, the same", `${(await median(lastBalance)).toFixed(0)} ms`, "at most 1000 ms");
  row("the same on a phone and its network", `${(await median(() => lastBalance(true))).toFixed(0)} ms`, "at most 1300 ms");
  row("a screen opened for the first time, from click to fields", `${(await median(firstOpening)).toFixed(0)} ms`, "at most 100 ms");
  return size;
});

const copy = grown(more);
const later = await served(signInPage, copy);
row(`what ${more} more screens add to the sign-in page`, `${(later - first).toFixed(1)} KB`, "nothing");
row(
  `types with ${more} more screens`,
  `${seconds(["tsc", "-p", ".", "--tsBuildInfoFile", join(copy, "types")], copy).toFixed(1)} s`,
  "at most 10 s",
);
rmSync(copy, { recursive: true });

row("all tests", `${seconds(["vitest", "run"]).toFixed(0)} s`, "at most 120 s");
await browser.close();
