import { existsSync, readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import type { APIRequestContext, Page } from "@playwright/test";
import { test as base, expect } from "./journey";

/** Where the shell shows the app's pages. They lie on the phone itself. */
const shell = "https://localhost";

/** The bank's address as the app is given it. Only the phone itself reaches it, not the web view. */
const bank = "https://bank.example";

interface Call {
  callbackId: string;
  pluginId: string;
  methodName: string;
  options: Options;
}

/** What a plug-in is asked for: each takes some of these, and others have more. */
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

/** What the phone calls itself where a call brings no other name. The web view's own stays in the web view. */
const phoneAgent = "Dalvik/2.1.0 (Linux; U; Android 15; Pixel 9 Build/BP1A.250505.005)";

/** A phone with the app on it, connected to the bank. */
export interface Phone {
  bank: string;
  /** Empty them, and the app starts for the first time. */
  preferences: Map<string, string>;
  /** The documents in the phone's folder for them, by name, in base64. */
  files: Map<string, string>;
  /** What the app has asked of the phone, as "Share.share". */
  calls: { name: string; options: Options }[];
  /** What native code answers in place of what stands below; what it throws, the app is told. */
  answers: Record<string, (options: Options) => unknown>;
  /** Starts the app. Its clock and camera take up the first 48 pixels of the screen, its gestures the last 24. */
  open(path?: string): Promise<void>;
  /** Presses the phone's own button: the app may have asked to be told of that. */
  goBack(): Promise<void>;
}

/** The web view's pages, with what the shell puts into each: its own bridge, told of the plug-ins that the app's packages bring. */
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
      if (methodName.endsWith("Listener")) return undefined; // the phone calls it once there is something to tell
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
      const path = join(process.env.JOURNEYS_APP!, /\.[^/]*$/.test(pathname) ? pathname : "index.html"); // as a shell answers an address of the app's own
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

/** The phone's own way to a server: it reads JSON itself, and hands over bytes only where they were asked for. */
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

/** The phone writes values in UTF-8, and of each letter of a name only the last byte. */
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

/** What the shell runs before a page's own scripts. */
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

/** What native code there is: that of the shell itself, and of the packages that say that they bring some. */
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
