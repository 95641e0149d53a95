import { existsSync, readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import type { APIRequestContext, Page } from "@playwright/test";
import { test as base, expect } from "./journey";

/** The address at which the phone's shell shows the app's pages. They are stored on the phone. */
const shell = "https://localhost";

/** The bank's address in the app's settings. Only the phone's native code can reach it, not the web view. */
const bank = "https://bank.example";

interface Call {
  callbackId: string;
  pluginId: string;
  methodName: string;
  options: Options;
}

/** The options of a call to a plug-in. Each plug-in takes some of these, and some take others. */
interface Options {
  [name: string]: unknown;
  key?: string;
  value?: string;
  eventName?: string;
  directory?: string;
  path?: string;
  url?: string;
  method?: string;
  headers?: Record<string, string>;
  data?: string | FormPart[];
  /** "formData" for a form. */
  dataType?: string;
  responseType?: string;
}

/** A part of a form, as the bridge hands it over. */
interface FormPart {
  type: "string" | "base64File";
  key: string;
  value: string;
  fileName: string;
  contentType: string;
}

/** The user agent of requests that native code sends, unless a request names another. It isn't the web view's. */
const phoneAgent = "Dalvik/2.1.0 (Linux; U; Android 15; Pixel 9 Build/BP1A.250505.005)";

/** A phone with the app on it, connected to the bank. */
export interface Phone {
  bank: string;
  /** The app's stored settings. If they are empty, the app starts as if newly installed. */
  preferences: Map<string, string>;
  /** The files that the app has saved on the phone, in base64, by address. */
  files: Map<string, string>;
  /** The app's calls to plug-ins, named like `Share.share`. */
  calls: { name: string; options: Options }[];
  /** The responses of native code, by the call's name. Tests can replace them. If one throws an error, the app receives it. */
  answers: Record<string, (options: Options) => unknown>;
  /** Starts the app. The phone's clock and camera take up the top 48 pixels of the screen, and its gestures the bottom 24. */
  open(path?: string): Promise<void>;
  /** Presses the phone's Back button. If the app listens for that, it decides what happens. */
  goBack(): Promise<void>;
}

/** Shows the app's pages as the phone's web view does: with the shell's bridge and the plug-ins of the app's packages. */
export const test = base.extend<{ phone: Phone }>({
  userAgent: "Mozilla/5.0 (Linux; Android 15; Pixel 9) AppleWebKit/537.36 Chrome/140.0 Mobile Safari/537.36 quma-mobile",
  serviceWorkers: "block",
  phone: async ({ context, page, playwright, site }, use) => {
    const http = await playwright.request.newContext({ userAgent: phoneAgent, maxRedirects: 5 });
    const preferences = new Map([
      ["KEY_SERVER_URL", bank],
      ["SERVER_TYPE", "NONTLV"],
    ]);
    const files = new Map<string, string>();
    const calls: Phone["calls"] = [];
    let backListener: string | undefined;
    const uriOf = ({ directory, path }: Options) => {
      if (!["DOCUMENTS", "CACHE"].includes(directory!)) throw new Error("Unable to do file operation, user denied permission request.");
      return `file:///storage/${directory}/${path}`;
    };
    const answers: Phone["answers"] = {
      "CapacitorHttp.request": (call) => send(http, { ...call, url: call.url!.replace(bank, site) }),
      "Device.getId": () => ({ identifier: "device-1" }),
      "Device.getInfo": () => ({ osVersion: "15", manufacturer: "Example", model: "One" }),
      "Device.getLanguageCode": () => ({ value: "en" }),
      "Filesystem.stat": (file) => {
        if (!files.has(uriOf(file))) throw new Error("'stat' failed because file does not exist.");
        return {};
      },
      "Filesystem.writeFile": (file) => {
        const uri = uriOf(file);
        files.set(uri, file.data as string);
        return { uri };
      },
      "Preferences.get": ({ key }) => ({ value: preferences.get(key!) ?? null }),
      "Preferences.set": ({ key, value }) => void preferences.set(key!, value!),
      "Preferences.remove": ({ key }) => void preferences.delete(key!),
      "PushNotifications.requestPermissions": () => ({ receive: "granted" }),
    };

    await context.exposeFunction("callPhone", async ({ callbackId, pluginId, methodName, options }: Call) => {
      const name = `${pluginId}.${methodName}`;
      calls.push({ name, options });
      if (options.eventName === "backButton") backListener = methodName === "addListener" ? callbackId : undefined;
      if (methodName.endsWith("Listener")) return undefined; // a listener is called only when something happens
      try {
        return { callbackId, success: true, data: await answers[name]?.(options) };
      } catch (error) {
        const { message, code } = error as { message: string; code?: string };
        return { callbackId, success: false, error: { message, code } };
      }
    });
    await context.addInitScript(bridge());
    await context.route(`${shell}/**`, async (route) => {
      const request = route.request();
      const { pathname, searchParams } = new URL(request.url());
      if (pathname === "/_capacitor_http_interceptor_") {
        const address = searchParams.get("u")!.replace(bank, site);
        const { "x-cap-user-agent": agent, ...headers } = await request.allHeaders();
        if (agent) headers["user-agent"] = agent;
        const answer = await http.fetch(address, { headers, timeout: 0 }).catch(() => null);
        return answer ? route.fulfill({ response: answer }).catch(() => {}) : route.abort();
      }
      // Like the shell, serves the start page for addresses that name no file.
      const path = join(process.env.JOURNEYS_APP!, /\.[^/]*$/.test(pathname) ? pathname : "index.html");
      return existsSync(path) ? route.fulfill({ path }).catch(() => {}) : route.fulfill({ status: 404 });
    });
    await keepClear(page);
    const goBack = async () => {
      const press = { callbackId: backListener, success: true, data: { canGoBack: true } };
      await (backListener ? page.evaluate(`Capacitor.fromNative(${JSON.stringify(press)})`) : page.goBack());
    };
    await use({ bank, preferences, files, calls, answers, goBack, open: async (path = "/") => void (await page.goto(shell + path)) });
    await http.dispose();
  },
});

async function keepClear(page: Page): Promise<void> {
  const session = await page.context().newCDPSession(page);
  await session.send("Emulation.setSafeAreaInsetsOverride", { insets: { top: 48, bottom: 24 } });
}

/** Sends a request as the phone's native code does: it parses JSON itself, and returns bytes only if they were requested. */
async function send(http: APIRequestContext, { url, method, headers = {}, data, dataType, responseType }: Options): Promise<object> {
  const boundary = /boundary=([^;]+)/.exec(headers["content-type"] ?? "")?.[1];
  const sent = dataType === "formData" ? formOf(data as FormPart[], boundary!) : (data as string | undefined);
  const answer = await http.fetch(url!, { method, headers, data: sent, timeout: 0 });
  const body = await answer.body();
  const text = body.toString();
  const isJson = answer.headers()["content-type"]?.includes("application/json");
  const isFile = answer.ok() && ["blob", "arraybuffer"].includes(responseType!);
  return {
    status: answer.status(),
    headers: answer.headers(),
    url,
    data: isJson && text.trim() ? JSON.parse(text) : isFile && !isJson ? body.toString("base64") : text,
  };
}

/** Encodes a form as the phone does: values in UTF-8, but only the last byte of each character in a name. */
function formOf(parts: FormPart[], boundary: string): Buffer {
  const lines = (...texts: string[]) => Buffer.from(texts.map((text) => `${text}\r\n`).join(""), "latin1");
  const written = parts.flatMap(({ type, key, value, fileName, contentType }) => {
    const begin = `--${boundary}\r\nContent-Disposition: form-data; name="${key}"`;
    if (type === "string") return [lines(begin, ""), Buffer.from(value), lines("")];
    const more = [`${begin}; filename="${fileName}"`, `Content-Type: ${contentType}`, "Content-Transfer-Encoding: binary", ""];
    return [lines(...more), Buffer.from(value, "base64"), lines("")];
  });
  return Buffer.concat([...written, lines(`--${boundary}--`)]);
}

/** Returns the script that the shell runs before a page's own scripts. */
function bridge(): string {
  const { plugins = {} } = JSON.parse(readFileSync("capacitor.config.json", "utf8"));
  const script = readFileSync("node_modules/@capacitor/android/capacitor/src/main/assets/native-bridge.js", "utf8");
  const headers = pluginHeaders();
  return `if (location.origin === "${shell}") {
    window.Capacitor = { DEBUG: false, isLoggingEnabled: false, Plugins: ${JSON.stringify(Object.fromEntries(headers.map(({ name }) => [name, {}])))} };
    window.CapacitorNativeConfig = { cookiesEnabled: false, httpEnabled: ${!!plugins.CapacitorHttp?.enabled} };
    window.androidBridge = { postMessage: (call) => callPhone(JSON.parse(call)).then((answer) => answer && Capacitor.fromNative(answer)) };
    window.WEBVIEW_SERVER_URL = "${shell}";
    ${script}
    window.Capacitor.PluginHeaders = ${JSON.stringify(headers)};
  }`;
}

/** Lists the plug-ins with native code, and their methods: the shell's own, and those of the app's packages. */
function pluginHeaders(): { name: string; methods: { name: string; rtype: string }[] }[] {
  const { dependencies } = JSON.parse(readFileSync("package.json", "utf8"));
  const packages = Object.keys(dependencies).map((name) => `node_modules/${name}`);
  const native = packages.filter((folder) => JSON.parse(readFileSync(`${folder}/package.json`, "utf8")).capacitor?.android);
  return [
    "node_modules/@capacitor/android/capacitor/src/main/java/com/getcapacitor/plugin",
    ...native.map((folder) => `${folder}/android/src`),
  ]
    .flatMap((folder) => readdirSync(folder, { recursive: true }).map((file) => join(folder, `${file}`)))
    .filter((file) => /\.(java|kt)$/.test(file))
    .flatMap((file) => {
      const source = readFileSync(file, "utf8");
      const [, said = "", of = ""] = /@CapacitorPlugin\b([\s\S]*?)\bclass (\w+)/.exec(source) ?? [];
      if (!of) return [];
      const own = [...source.matchAll(/@PluginMethod(?:\((?:returnType = PluginMethod\.RETURN_(\w+))?\))?\s[^({]*?(\w+)\(/g)];
      const methods = own.map(([, rtype = "promise", name]) => ({ name: name!, rtype: rtype.toLowerCase() }));
      const inherited = ["addListener", "removeListener"].map((name) => ({ name, rtype: "none" }));
      return [{ name: /\bname = "(\w+)"/.exec(said)?.[1] ?? of, methods: [...methods, ...inherited] }];
    });
}

export { expect };
