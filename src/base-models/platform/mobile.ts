import { leaveOnceAnswered, reloadPage, switchPage } from "@/base-models/page";
import { App, Device, PinPattern, Preferences } from "@/base-models/plugins/shell";
import { chosen, chosenLocale, locale, speaks } from "@/resources/bundle";
import type { Common, PhoneOnly } from "./index";
import { completeCalls } from "./phone-calls";
import { downloadFile, saveDocument, share } from "./phone-files";
import { postLogin, registerDevice } from "./phone-registration";
import { nls, stop } from "./stop";

/**
 * The preferences that every phone has, and further ones for each kind of server: the bank's own without anything in front of it, one
 * behind an access manager, and one with an OAuth provider.
 */
const always = ["KEY_SERVER_URL", "SERVER_TYPE", "CHATBOT_ID", "CHATBOT_URL"];
const further: Record<string, string[]> = {
  NONTLV: [],
  TLV: ["KEY_TLV_URL"],
  OAUTH: ["KEY_TLV_URL", "WEB_URL", "LOGIN_SCOPE", "OFFLINE_SCOPE", "X_TOKEN_TYPE"],
};

const read = async (keys: string[]): Promise<Record<string, string>> =>
  Object.fromEntries(await Promise.all(keys.map(async (key) => [key, (await Preferences.get({ key })).value ?? ""])));

/**
 * Allows only the app's own scripts and those from hosts that are named in the build. Browsers get this policy from the server, but the
 * phone shell doesn't.
 */
function refuseOtherScripts(): void {
  const others = `${import.meta.env.VITE_SOCIAL_HOSTS ?? ""} ${import.meta.env.VITE_ANALYTICS_URL ?? ""}`;
  const content = `script-src 'self' capacitor://localhost 'inline-speculation-rules' ${others}; object-src 'none'; base-uri 'none'`;
  document.head.append(Object.assign(document.createElement("meta"), { httpEquiv: "Content-Security-Policy", content }));
}

/** Reads the phone's preferences. Without them the app can't start. */
export async function start(): Promise<Common & PhoneOnly> {
  refuseOtherScripts();
  completeCalls();
  speakItsLanguage();
  try {
    const kept = await read(always);
    const keys = further[kept.SERVER_TYPE!];
    if (!keys) return stop("NO Valid Authentication Type Found", nls.notSetUp);
    const [more, { identifier }] = await Promise.all([read(keys), Device.getId()]);
    return operations({ ...kept, ...more }, identifier);
  } catch {
    return stop("Preference values are not loaded", nls.unreadable);
  }
}

/** Uses the phone's language until the user chooses another one. */
async function speakItsLanguage(): Promise<void> {
  try {
    const { value } = await Device.getLanguageCode();
    if (chosenLocale() || value === locale() || !speaks(value)) return;
    sessionStorage.setItem(chosen, value);
    reloadPage();
  } catch {
    console.error("Error getting language");
  }
}

/** Removes the slash at the end of an address, as paths begin with one. */
const withoutSlash = (address = "") => address.replace(/\/+$/, "");

function operations(kept: Record<string, string>, deviceKey: string): Common & PhoneOnly {
  const { SERVER_TYPE: serverType = "" } = kept;
  const [serverAddress = "", accessManager = ""] = [kept.KEY_SERVER_URL, kept.KEY_TLV_URL].map(withoutSlash);
  let token = "";
  const authorization = () => (token ? { Authorization: token } : undefined);

  return {
    getServerURL: (web) => (web && serverType === "OAUTH" ? withoutSlash(kept.WEB_URL) : serverAddress),
    getServerType: () => serverType,
    getTLVURL: () => accessManager,
    getLoginScope: () => kept.LOGIN_SCOPE ?? "",
    getOfflineScope: () => kept.OFFLINE_SCOPE ?? "",
    getXTokenType: () => kept.X_TOKEN_TYPE ?? "",
    getChatbotConfig: () => ({ chatbot_id: kept.CHATBOT_ID!, chatbot_url: kept.CHATBOT_URL! }),
    setAuthToken(given) {
      token = given;
    },
    addHeader(headers) {
      Object.assign(headers, authorization(), { deviceKey, "User-Agent": navigator.userAgent }); // otherwise the phone would send its own
    },
    downloadFile,
    saveDocument,
    share,
    async logOut() {
      if (serverType !== "TLV") return switchPage({ module: "login" });
      const answer = await fetch(`${accessManager}/tlv/server/logout`, { headers: authorization() }).catch(() => null);
      if (answer?.ok) location.assign("index.html?module=login&context=index");
    },
    async holdBack(answered) {
      const listener = await App.addListener("backButton", ({ canGoBack }) => canGoBack && leaveOnceAnswered(() => history.back()));
      answered.then(() => listener.remove());
    },
    registerDevice,
    postLogin,
    async showSecuritySettings(owner, callback) {
      if ((await PinPattern.getOwner()).owner === owner) callback(true);
    },
    closeApp() {
      App.exitApp().catch(() => window.close());
    },
  };
}
