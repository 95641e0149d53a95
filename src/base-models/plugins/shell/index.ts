import { registerPlugin } from "@capacitor/core";
import type * as Forms from "./web";

export { App } from "@capacitor/app";
export { Browser } from "@capacitor/browser";
export { Capacitor, CapacitorHttp } from "@capacitor/core";
export { Device } from "@capacitor/device";
export { Directory, Filesystem } from "@capacitor/filesystem";
export { Preferences } from "@capacitor/preferences";
export { PushNotifications } from "@capacitor/push-notifications";
export { Share } from "@capacitor/share";

/**
 * Registers a plug-in that isn't a package of its own. The phone shell has native code for it. In a browser, and on the given systems,
 * `web.ts` has the export of the same name.
 */
function own<Name extends keyof typeof Forms>(name: Name, ...systems: ("android" | "ios")[]): (typeof Forms)[Name] {
  const form = () => import("./web").then((forms) => forms[name]);
  return registerPlugin(name, Object.fromEntries(["web", ...systems].map((system) => [system, form])));
}

export const DeviceCompliance = own("DeviceCompliance", "android", "ios");
export const FileOpener = own("FileOpener");
export const PinPattern = own("PinPattern", "android", "ios");
export const SocialNetwork = own("SocialNetwork");
export const VoiceAssistant = own("VoiceAssistant");
export const Wearable = own("Wearable");
