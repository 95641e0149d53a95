import { spawn } from "node:child_process";
import { once } from "node:events";
import { existsSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { connect } from "node:net";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { expect } from "@playwright/test";
import { firefox, webkit } from "../scripts/programs.mjs";

/** Sends a WebDriver command to a browser. Firefox takes the command's name, WebKit its address. */
type Send = (name: string, address: string, body: object) => Promise<unknown>;

/** A browser with another engine than the other journeys use. */
export interface Engine {
  open(address: string): Promise<void>;
  /** Runs a function in the page. The function can use only its arguments, no variables from outside. */
  run<Given extends unknown[], Told>(task: (...given: Given) => Told, ...given: Given): Promise<Awaited<Told>>;
  /** Waits for an element. `press` and `type` do so too, before they act as a user would. */
  see(xpath: string): Promise<unknown>;
  press(xpath: string): Promise<void>;
  type(xpath: string, text: string): Promise<void>;
  /** Prints the page on A4 and returns the PDF in base64. WebKit's driver can't print. */
  print(): Promise<string>;
  close(): Promise<unknown>;
}

const element = "element-6066-11e4-a52e-4f735466cecf"; // WebDriver's name for the member with an element's id

async function engine(send: Send, close: Engine["close"]): Promise<Engine> {
  await send("SetTimeouts", "timeouts", { script: 120_000 });
  const find = async (xpath: string) => {
    let id = "";
    const look = async () => {
      const found = await send("FindElements", "elements", { using: "xpath", value: xpath });
      id = (found as Record<string, string>[])[0]?.[element] ?? "";
      return id;
    };
    await expect
      .poll(look, { message: xpath })
      .toBeTruthy()
      .catch(async (error) => {
        const shown = await send("ExecuteScript", "execute/sync", { script: "return document.body.innerText", args: [] });
        throw new Error(`${error.message}\nThe page shows: ${shown}`);
      });
    return id;
  };
  return {
    open: async (url) => void (await send("Navigate", "url", { url })),
    run: async (task, ...args) => {
      const script = `const tell = arguments[arguments.length - 1];
        (async () => (${task})(...arguments))().then((told) => tell({ told }), (error) => tell({ error: String(error) }));`;
      const { told, error } = (await send("ExecuteAsyncScript", "execute/async", { script, args })) as { told: never; error?: string };
      if (error) throw new Error(error);
      return told;
    },
    see: find,
    press: async (xpath) => {
      const id = await find(xpath);
      // WebKit's driver clicks before it has scrolled.
      const script = "arguments[0].scrollIntoView({ block: 'nearest', behavior: 'instant' })";
      await send("ExecuteScript", "execute/sync", { script, args: [{ [element]: id }] });
      await send("ElementClick", `element/${id}/click`, { id });
    },
    type: async (xpath, text) => {
      const id = await find(xpath);
      await send("ElementSendKeys", `element/${id}/value`, { id, text });
    },
    print: async () => (await send("Print", "print", { page: { width: 21, height: 29.7 } })) as string,
    close,
  };
}

/**
 * Starts Firefox, which takes WebDriver commands at a port of its own. Each command and each response is sent as `length:[kind, id, …]`.
 */
async function startFirefox(): Promise<Engine> {
  const profile = mkdtempSync(join(tmpdir(), "firefox-"));
  writeFileSync(join(profile, "user.js"), 'user_pref("marionette.port", 0);');
  const browser = spawn(firefox!, ["--marionette", "--headless", "--no-remote", "--profile", profile], { stdio: "ignore" });
  const port = () => {
    const file = join(profile, "MarionetteActivePort");
    return existsSync(file) && Number(readFileSync(file, "utf8"));
  };
  await expect.poll(port, { timeout: 60_000 }).toBeTruthy();
  const socket = connect(port() as number, "127.0.0.1");
  const waiting = new Map<number, (error: { message: string } | null, told: { value?: unknown } | null) => void>();
  let received = Buffer.alloc(0);
  socket.on("data", (data) => {
    received = Buffer.concat([received, data]);
    for (;;) {
      const start = received.indexOf(":") + 1;
      const end = start + Number(received.subarray(0, start - 1));
      if (!start || received.length < end) return;
      const { 1: id, 2: error, 3: told } = JSON.parse(`${received.subarray(start, end)}`); // undefined for the greeting, which comes first
      waiting.get(id)?.(error, told);
      received = received.subarray(end);
    }
  });
  const send: Send = (name, _, body) =>
    new Promise((resolve, reject) => {
      const id = waiting.size;
      waiting.set(id, (error, told) => (error ? reject(new Error(error.message)) : resolve(told && "value" in told ? told.value : told)));
      const message = JSON.stringify([0, id, `WebDriver:${name}`, body]);
      socket.write(`${Buffer.byteLength(message)}:${message}`);
    });
  await send("NewSession", "", {});
  return engine(send, async () => {
    socket.destroy();
    browser.kill();
    await once(browser, "exit");
    rmSync(profile, { recursive: true, force: true, maxRetries: 5 }); // its helper processes may end a moment later
  });
}

/** Starts WebKit's driver, which takes WebDriver commands by HTTP. The browser's window is on a virtual screen. */
async function startWebKit(port: number): Promise<Engine> {
  const screen = spawn("Xvfb", ["-displayfd", "1", "-screen", "0", "1280x900x24"], { stdio: ["ignore", "pipe", "ignore"] });
  const display = await new Promise((resolve) => screen.stdout.once("data", resolve));
  const driver = spawn(webkit!, [`--port=${port}`], { stdio: "ignore", env: { ...process.env, DISPLAY: `:${display}`.trim() } });
  const call = async (address: string, body?: object, method = "POST") => {
    const answer = await fetch(`http://127.0.0.1:${port}/${address}`, { method, body: body && JSON.stringify(body) });
    const { value } = (await answer.json()) as { value: { error: string; message: string; sessionId: string } };
    if (!answer.ok) throw new Error(`${value.error} ${value.message}`);
    return value;
  };
  await expect.poll(() => call("status", undefined, "GET").catch(() => null)).toBeTruthy();
  const { sessionId } = await call("session", { capabilities: {} });
  return engine(
    (_, address, body) => call(`session/${sessionId}/${address}`, body),
    async () => {
      driver.kill();
      screen.kill(); // this also ends the browser
      await once(screen, "exit");
    },
  );
}

/** The browsers by name, each with the program that has to be installed for it. */
export const engines = {
  Firefox: { program: firefox, start: startFirefox },
  WebKit: { program: webkit, start: startWebKit },
};
