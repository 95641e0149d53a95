/*
 * Drives the operations that `start` returns against a phone made of plain data, so that no
 * plug-in, bank or page change is real. Tests set up `phone.preferences` and `phone.answers`, call
 * an operation, and then check the recorded plug-in calls, the stored files and preferences, or
 * the messages. This state is shared by the whole file, and `beforeEach` rebuilds it. What has to
 * be in place before `start` reads it, such as the server type, must be set before that call,
 * while answers can still be replaced afterwards.
 */
import { waitFor } from "@testing-library/react";
import { afterAll, afterEach, beforeEach, expect, it, vi } from "vitest";
import { messages } from "@/base-models/messages";
import { FailedCall } from "@/base-models/request";
import { start } from "./mobile";

type Answer = (...options: never[]) => unknown;

/**
 * Hoisted, because the factories of `vi.mock` run before the imports and couldn't reach an
 * ordinary constant of this file yet.
 */
const phone = vi.hoisted(() => ({
  system: "ANDROID",
  language: "en",
  preferences: {} as Record<string, string>,
  files: new Set<string>(),
  /** The calls of plug-ins with their options, in order. */
  calls: [] as [name: string, options: unknown][],
  answers: {} as Record<string, Answer>,
}));

vi.mock("@/base-models/plugins/shell", () => {
  // Records a call before answering it, so that failed calls are listed as well. The answer is
  // looked up at the time of the call, and a method without one resolves to undefined. As the
  // function is async, an answer that throws becomes a rejection, as with a real plug-in.
  const answer = async (name: string, options: never[]) => {
    phone.calls.push([name, options[0]]);
    return phone.answers[name]?.(...options);
  };
  const plugin = (name: string) => [
    name,
    new Proxy(
      {},
      {
        // Whatever method is asked for exists, and its calls are recorded under a name such as
        // "Preferences.get". The record keeps just the first argument, but the answer gets all of
        // them, which `addListener` needs for its listener.
        get:
          (_, method) =>
          (...options: never[]) =>
            answer(`${name}.${String(method)}`, options),
      },
    ),
  ];
  const plugins = [
    "CapacitorHttp",
    "Device",
    "DeviceCompliance",
    "FileOpener",
    "Filesystem",
    "PinPattern",
    "Preferences",
    "PushNotifications",
    "Share",
  ];
  // `start` replaces `nativePromise` on this `Capacitor` object, but the plug-ins above don't go
  // through it. The calls recorded here therefore carry no time limits.
  return {
    ...Object.fromEntries([...plugins, "App", "VoiceAssistant"].map(plugin)),
    Capacitor: { isPluginAvailable: () => true },
    Directory: { Documents: "DOCUMENTS", Cache: "CACHE" },
  };
});

/**
 * The parameter of `add` is declared only for its type, so that a test can read `url` and `body`
 * from the last call.
 */
const service = vi.hoisted(() => ({ add: vi.fn(async (_: { url: string; body: object }) => ({})), fetch: vi.fn() }));
vi.mock("@/base-models/service-base", () => ({ baseService: service }));
vi.mock("@/base-models/device", () => ({
  // A getter, so that a test can change `phone.system` after the modules have been loaded.
  get shellDevice() {
    return phone.system;
  },
}));

/**
 * Both spies last for the whole file: the first keeps `logOut` from leaving the test page, the
 * second keeps expected errors out of the output.
 */
const assign = vi.spyOn(location, "assign").mockImplementation(() => {});
const logged = vi.spyOn(console, "error").mockImplementation(() => {});

beforeEach(() => {
  // Forgets the recorded calls but keeps the implementations, so `location.assign` stays without
  // effect.
  vi.clearAllMocks();
  messages.clear();
  sessionStorage.clear();
  phone.system = "ANDROID";
  phone.language = "en";
  phone.calls.length = 0;
  phone.files.clear();
  // The least that `start` accepts: the type NONTLV needs no further preferences. Tests for other
  // server types add theirs to this object.
  phone.preferences = { KEY_SERVER_URL: "https://bank", SERVER_TYPE: "NONTLV", CHATBOT_ID: "7", CHATBOT_URL: "https://chat" };
  phone.answers = {
    "Preferences.get": ({ key }: { key: string }) => ({ value: phone.preferences[key] ?? null }),
    "Preferences.set": ({ key, value }: { key: string; value: string }) => {
      phone.preferences[key] = value;
    },
    "Preferences.remove": ({ key }: { key: string }) => {
      delete phone.preferences[key];
    },
    "Filesystem.stat": ({ path }: { path: string }) => (phone.files.has(path) ? {} : Promise.reject(new Error("File does not exist"))),
    "Filesystem.writeFile": ({ path }: { path: string }) => {
      phone.files.add(path);
      return { uri: `file:///${path}` };
    },
    "Device.getId": () => ({ identifier: "device-1" }),
    "Device.getLanguageCode": () => ({ value: phone.language }),
    "DeviceCompliance.getInfo": () => ({ secureDeviceId: "device-1" }),
  };
});
// Undoes what single tests replace, even if they fail halfway. The body is emptied because `stop`
// leaves its alert there, which the next test for an alert would find.
afterEach(() => {
  vi.unstubAllGlobals();
  vi.useRealTimers();
  document.body.replaceChildren();
});
afterAll(() => {
  assign.mockRestore();
  logged.mockRestore();
});

it("uses the servers that the phone's preferences name", async () => {
  // OAUTH is the type for which `start` reads all of these keys, and the only one for which
  // `getServerURL(true)` differs from the usual address.
  Object.assign(phone.preferences, { SERVER_TYPE: "OAUTH", KEY_TLV_URL: "https://gate", WEB_URL: "https://web", LOGIN_SCOPE: "login" });
  const platform = await start();
  expect(platform.getServerURL()).toBe("https://bank");
  expect(platform.getServerURL(true)).toBe("https://web");
  expect(platform.getTLVURL()).toBe("https://gate");
  expect(platform.getLoginScope()).toBe("login");
  expect(platform.getChatbotConfig()).toEqual({ chatbot_id: "7", chatbot_url: "https://chat" });

  // The same object is filled twice. Before there is a token, no Authorization header may appear,
  // not even an empty one.
  const headers = {};
  platform.addHeader(headers);
  const usual = { deviceKey: "device-1", "User-Agent": navigator.userAgent };
  expect(headers).toEqual(usual);
  platform.setAuthToken("secret");
  platform.addHeader(headers);
  expect(headers).toEqual({ ...usual, Authorization: "secret" });
});

it("uses the phone's language if the app has it, unless the user has chosen one", async () => {
  phone.language = "ar";
  const reload = vi.spyOn(location, "reload").mockImplementation(() => {});
  // Each of the first two starts must be stopped by a different condition: here by the language
  // chosen earlier, then by Hebrew, which the app doesn't have. Only the third start, with Arabic
  // and no choice, may reload.
  localStorage.setItem("user-locale", "en"); // when the app was open last
  await start();
  // `beforeEach` clears only the session storage, so this also keeps the choice from later tests.
  localStorage.clear();
  phone.language = "he";
  await start();
  expect(reload).not.toHaveBeenCalled();
  phone.language = "ar";
  await start();
  expect(reload).toHaveBeenCalledOnce();
  expect(sessionStorage.getItem("user-locale")).toBe("ar");
  reload.mockRestore();
});

it.each([
  ["an unknown server type", { value: "OTHER" }, "NO Valid Authentication Type Found", "This app has not been connected to your bank yet."],
  ["unreadable preferences", null, "Preference values are not loaded", "The app couldn't read its settings."],
])("doesn't start with %s, and says so", async (_, answer, reason, message) => {
  // Every key gets the same answer. With "OTHER", the server type has no entry in the table of
  // further preferences; with null, reading `value` throws, which leads to the other message.
  phone.answers["Preferences.get"] = () => answer;
  const ready = vi.fn();
  // Not awaited, as `start` must not resolve here and the test would hang. `ready` would show if
  // it did.
  start().then(ready);
  await waitFor(() => expect(document.querySelector("[role=alert]")).toHaveTextContent(message));
  expect(document.querySelector("a")).toHaveAttribute("href", "configuration.html");
  expect(logged).toHaveBeenCalledWith(reason);
  expect(ready).not.toHaveBeenCalled();
});

it("ends the access manager's session before it shows the login, and stays if that fails", async () => {
  Object.assign(phone.preferences, { SERVER_TYPE: "TLV", KEY_TLV_URL: "https://gate" });
  const platform = await start();
  platform.setAuthToken("secret");
  // The first attempt to log out is answered with status 500 and the second with 200, so that one
  // test covers both staying and leaving.
  vi.stubGlobal(
    "fetch",
    vi
      .fn()
      .mockResolvedValueOnce(new Response("", { status: 500 }))
      .mockResolvedValueOnce(new Response("")),
  );
  await platform.logOut();
  expect(assign).not.toHaveBeenCalled();
  await platform.logOut();
  // The token has to go along with the request, and the login may only be opened after a
  // successful answer.
  expect(fetch).toHaveBeenLastCalledWith("https://gate/tlv/server/logout", { headers: { Authorization: "secret" } });
  expect(assign).toHaveBeenCalledWith("index.html?module=login&context=index");
});

const statement = { url: "https://bank/statement", headers: { Authorization: "secret" } };
/**
 * Returns a function, as `phone.answers` holds functions. Tests that need a variation call it at
 * once and spread the result. The two header names differ in case, as HTTP allows.
 */
const answerNamed = (name: string) => () => ({
  status: 200,
  data: "JVBERg==",
  headers: { "content-type": "application/pdf", "Content-Disposition": `attachment; filename=${name}` },
});

it("saves a document in the phone's folder and opens it", async () => {
  phone.answers["CapacitorHttp.request"] = answerNamed("june.pdf");
  await (await start()).downloadFile(statement, "token-1", vi.fn());
  // Compared in full, so one header too many would fail as well. The caller's own headers must
  // survive next to the token.
  const sent = { "x-nonce": "token-1", Authorization: "secret", "User-Agent": "KVL-Authentication" };
  expect(phone.calls).toContainEqual(["CapacitorHttp.request", expect.objectContaining({ url: "https://bank/statement", headers: sent })]);
  // The last two calls in their order: the file has to be written first, as only that gives the
  // address to open.
  expect(phone.calls.slice(-2)).toEqual([
    ["Filesystem.writeFile", expect.objectContaining({ directory: "DOCUMENTS", path: "june.pdf" })],
    ["FileOpener.open", { filePath: "file:///june.pdf", contentType: "application/pdf" }],
  ]);
});

it("tells the user where to find a document if no app can open it", async () => {
  // Replacing the headers also drops the suggested name. The document is then named after its
  // type, "document.csv", and the opener gets that type without its charset.
  phone.answers["CapacitorHttp.request"] = () => ({ ...answerNamed("june.csv")(), headers: { "content-type": "text/csv;charset=UTF-8" } });
  phone.answers["FileOpener.open"] = () => Promise.reject(new Error("Activity not found"));
  await (await start()).downloadFile(statement, "token-1", vi.fn());
  expect(phone.calls.at(-1)).toEqual(["FileOpener.open", expect.objectContaining({ contentType: "text/csv" })]);
  expect(messages).toMatchObject([{ severity: "info", detail: expect.stringMatching("document.csv.*saved to your documents") }]);
});

it("doesn't overwrite a document of the same name, whether it was downloaded or made by the app", async () => {
  phone.answers["CapacitorHttp.request"] = answerNamed("june.pdf");
  const platform = await start();
  await platform.downloadFile(statement, "token-1", vi.fn());
  await platform.downloadFile(statement, "token-2", vi.fn());
  await platform.saveDocument(new Blob(["%PDF"], { type: "application/pdf" }), "june.pdf");
  // A set keeps the order of insertion, so this also shows which call got which number: two
  // downloads, then the app's own document.
  expect([...phone.files]).toEqual(["june.pdf", "june (1).pdf", "june (2).pdf"]);
  expect(phone.calls).toContainEqual(["Filesystem.writeFile", expect.objectContaining({ path: "june (2).pdf", data: btoa("%PDF") })]);
});

// Both cases keep status 200 and the name june.pdf, so neither of these may be taken as proof of a
// document.
it.each([{ headers: { "content-type": "text/html" } }, { data: "" }])("saves nothing if the response is no document: %j", async (given) => {
  phone.answers["CapacitorHttp.request"] = () => ({ ...answerNamed("june.pdf")(), ...given });
  const failed = vi.fn();
  await (await start()).downloadFile(statement, "token-1", failed);
  expect(failed).toHaveBeenCalledOnce();
  expect(phone.files.size).toBe(0);
});

it("says that a document could not be saved", async () => {
  const words = expect.stringMatching("The document couldn't be saved.");
  phone.answers["CapacitorHttp.request"] = answerNamed("june.pdf");
  phone.answers["Filesystem.writeFile"] = () => Promise.reject(new Error("no space left on device"));
  const platform = await start();
  const failed = vi.fn();
  await platform.downloadFile(statement, "token-1", failed);
  expect(failed).toHaveBeenCalledWith(expect.objectContaining({ responseJSON: { message: expect.objectContaining({ detail: words }) } }));
  expect(messages).toHaveLength(0); // the caller shows the message
  // `saveDocument` has no `failed` callback. So it shows the message itself and rejects, while a
  // download leaves the message to its caller.
  await expect(platform.saveDocument(new Blob(["%PDF"]), "certificate.pdf")).rejects.toBeInstanceOf(FailedCall);
  expect(messages).toMatchObject([{ detail: words }]);
});

it("shares texts and pictures with the phone's own function", async () => {
  const platform = await start();
  await platform.share({ title: "Transfer", text: "Amount: ₹100.00" });
  // Phones report a cancelled share as an error. The next line would throw if `share` passed that
  // on.
  phone.answers["Share.share"] = () => Promise.reject(new Error("Share canceled"));
  await platform.share({ title: "QR code", picture: new File(["picture"], "code.png") });
  // The phone shares files by address, so a picture is first written to the cache. The text before
  // it needs no file.
  expect(phone.calls).toContainEqual(["Filesystem.writeFile", { directory: "CACHE", path: "code.png", data: btoa("picture") }]);
  expect(phone.calls.filter(([name]) => name === "Share.share")).toEqual([
    ["Share.share", { title: "Transfer", text: "Amount: ₹100.00" }],
    ["Share.share", { title: "QR code", files: ["file:///code.png"] }],
  ]);
});

// The answered status and the one that `failed` gets. A refusal sent with status 200 is passed on
// as 400, so that callers can't take it for a success.
it.each([
  [500, 500],
  [200, 400],
])("passes on the reason if a response with status %i has no document", async (answered, status) => {
  const message = { code: "PERN_1", detail: "No statement for June", type: "ERROR" };
  phone.answers["CapacitorHttp.request"] = () => ({ status: answered, data: { message }, headers: {} });
  const failed = vi.fn();
  await (await start()).downloadFile({ url: "https://bank/statement" }, "token-1", failed);
  expect(failed).toHaveBeenCalledWith(expect.objectContaining({ status, responseJSON: { message } }));
  expect(phone.calls.map(([name]) => name)).not.toContain("Filesystem.writeFile");
});

it("registers for notifications once, tries again after a failure, and lets the next login ask again once they were switched off", async () => {
  Object.assign(phone.preferences, { push_status: "ALLOWED", registration_token: "push-1" });
  const platform = await start();
  // Only the first registration fails. The status must stay ALLOWED after it, as that is what
  // makes the next login try again.
  service.add.mockRejectedValueOnce(new Error("down"));
  platform.postLogin();
  await waitFor(() => expect(service.add).toHaveBeenCalledOnce());
  expect(phone.preferences.push_status).toBe("ALLOWED");

  platform.postLogin();
  await waitFor(() => expect(phone.preferences.push_status).toBe("REGISTERED"));
  const { url, body } = service.add.mock.lastCall![0];
  expect(url).toBe("mobileClient/pushRegistration");
  expect(body).toEqual({ secureDeviceId: "device-1", registrationToken: "push-1", pushAllowed: true });

  // The list has an entry for IOS only, while this phone is an ANDROID one. So the stored status
  // has to go.
  service.fetch.mockResolvedValueOnce({ listDTO: [{ os: "IOS", count: 1 }] }); // switched off for the phones of this system
  platform.postLogin();
  await waitFor(() => expect(phone.preferences).not.toHaveProperty("push_status"));
});

it("asks for the push token every second until the system has one", async () => {
  // Only `setTimeout` is faked, which is enough to skip the waiting between attempts.
  vi.useFakeTimers({ toFake: ["setTimeout"] });
  phone.preferences.push_status = "ALLOWED";
  let times = 0;
  let tell = (_: object) => {};
  phone.answers["PushNotifications.addListener"] = (_: string, listener: typeof tell) => {
    tell = listener;
    return { remove() {} };
  };
  // The first two attempts bring nothing. The third hands the token to the listener that was
  // registered before.
  phone.answers["PushNotifications.register"] = () => ++times === 3 && tell({ value: "push-1" });
  const platform = await start();
  platform.postLogin();
  // A second login while the first is still waiting must not start attempts of its own, which
  // would add to the count.
  platform.postLogin();
  // Ten seconds leave time for far more than three attempts, so a count of three also proves that
  // asking ends once the token is there.
  await vi.advanceTimersByTimeAsync(10_000);
  expect(times).toBe(3);
  expect(phone.preferences.registration_token).toBe("push-1");
});

it("tells the voice assistant the payees' names on iOS", async () => {
  phone.system = "IOS";
  // The names are spread over two groups and must arrive as one list in the same order.
  service.fetch.mockResolvedValue({ payeeGroups: [{ listPayees: [{ nickName: "Asha" }] }, { listPayees: [{ nickName: "Ravi" }] }] });
  (await start()).postLogin();
  await waitFor(() =>
    expect(phone.calls).toContainEqual(["VoiceAssistant.setPayees", expect.objectContaining({ nickNames: ["Asha", "Ravi"] })]),
  );
});

it("opens the security settings only for the owner of the phone's PIN", async () => {
  phone.answers["PinPattern.getOwner"] = () => ({ owner: "asha" });
  const platform = await start();
  const open = vi.fn();
  // Awaited although its type says void: the owner is looked up first, and without waiting the
  // check below would prove nothing.
  await platform.showSecuritySettings("ravi", open);
  expect(open).not.toHaveBeenCalled();
  await platform.showSecuritySettings("asha", open);
  expect(open).toHaveBeenCalledWith(true);
});
