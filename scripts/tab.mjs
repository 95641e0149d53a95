import { spawn } from "node:child_process";
import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";

/**
 * Opens a browser tab as a user would. Playwright would keep the browser from loading pages in advance. `settings` are commands that each
 * page receives before it starts.
 * @param {string} executable
 * @param {string} size
 * @param {[method: string, params?: object][]} settings
 */
export async function openTab(executable, size, settings) {
  const folder = mkdtempSync(join(tmpdir(), "tab-"));
  const flags = ["--headless=new", "--no-sandbox", "--no-first-run", "--remote-debugging-pipe"];
  const browser = spawn(executable, [...flags, `--user-data-dir=${folder}`, `--window-size=${size}`, "about:blank"], {
    stdio: ["ignore", "ignore", "ignore", "pipe", "pipe"],
  });
  const [, , , input, output] = /** @type {any[]} */ (browser.stdio);
  /** @type {Map<number, (result: any) => void>} */
  const waiting = new Map();
  /** @type {Set<(event: any) => void>} */
  const listeners = new Set();
  /** @returns {Promise<any>} */
  const send = (/** @type {string} */ method, params = {}, /** @type {string | undefined} */ sessionId = undefined) =>
    new Promise((resolve) => {
      const id = waiting.size + 1;
      waiting.set(id, resolve);
      input.write(`${JSON.stringify({ id, method, params, sessionId })}\0`);
    });
  let rest = "";
  output.setEncoding("utf8").on("data", (/** @type {string} */ text) => {
    const all = (rest + text).split("\0");
    rest = all.pop() ?? "";
    for (const message of all.map((one) => JSON.parse(one)))
      if (message.id) waiting.get(message.id)?.(message.result);
      else for (const hear of listeners) hear(message);
  });

  const within = { autoAttach: true, flatten: true, waitForDebuggerOnStart: true };
  /** @type {Promise<string>} */
  const first = new Promise((resolve) => {
    listeners.add(async ({ method, params }) => {
      if (method !== "Target.attachedToTarget") return;
      const { sessionId, targetInfo } = params;
      /** @type {[method: string, params?: object][]} */
      const orders = targetInfo.type === "tab" ? [["Target.setAutoAttach", within]] : [["Runtime.enable"], ["Page.enable"], ...settings];
      const done = orders.map(([order, given]) => send(order, given, sessionId));
      send("Runtime.runIfWaitingForDebugger", {}, sessionId);
      await Promise.all(done);
      if (targetInfo.type === "page") resolve(sessionId);
    });
  });
  await send("Target.setAutoAttach", { ...within, filter: [{ type: "tab" }] });
  const page = await first;

  return {
    /** Sends a command to the first page. */
    send: (/** @type {string} */ method, params = {}) => send(method, params, page),
    /** Runs a script in the first page, as if the user had triggered it. */
    run: (/** @type {string} */ expression) => send("Runtime.evaluate", { expression, awaitPromise: true, userGesture: true }, page),
    /** Resolves with the next value that any page logs. @returns {Promise<any>} */
    logged: () =>
      new Promise((resolve) => {
        listeners.add(
          ({ method, params }) => method === "Runtime.consoleAPICalled" && params.type === "log" && resolve(params.args[0].value),
        );
      }),
    async close() {
      const ended = new Promise((resolve) => browser.on("exit", resolve));
      send("Browser.close"); // this also ends its other processes, which write into the folder
      await ended;
      rmSync(folder, { recursive: true, force: true, maxRetries: 10, retryDelay: 100 });
    },
  };
}
