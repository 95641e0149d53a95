import { Device } from "@capacitor/device";
import { Filesystem } from "@capacitor/filesystem";
import { shellDevice } from "@/base-models/device";
import { save } from "@/base-models/platform/download";

export { PinPattern } from "./pin-pattern";

/** The device as the bank registers it. */
interface RegisteredDevice {
  os: string;
  osVersion: string;
  manufacturer: string;
  model: string;
  secureDeviceId: string;
}

export const DeviceCompliance = {
  async getInfo(): Promise<RegisteredDevice> {
    const [{ osVersion, manufacturer, model }, { identifier }] = await Promise.all([Device.getInfo(), Device.getId()]);
    return { osVersion, os: shellDevice, manufacturer, model, secureDeviceId: identifier };
  },
};

/** The phone's voice assistant, which learns the names that the user may say. */
export const VoiceAssistant = {
  async setPayees(_payees: { answer: object; nickNames: string[] }): Promise<void> {},
};

/** The user's watch. The connection fails with the `code` MULTIPLE_WATCHES_CONNECTED, WATCH_NOT_CONNECTED or APP_NOT_FOUND. */
export const Wearable = {
  async connect(): Promise<void> {
    throw Object.assign(new Error("A browser has no watch."), { code: "WATCH_NOT_CONNECTED" });
  },
  /** Lets the connected watch sign the user in with a PIN. */
  async enroll(_enrolment: { secret: string; token: string }): Promise<void> {},
};

/** The phone's own app of a social network. */
export const SocialNetwork = {
  async getLoginStatus(): Promise<{ status: string }> {
    return { status: "unknown" };
  },
  async login(_leave: { permissions: string[] }): Promise<void> {
    throw new Error("A browser signs in by the network's script.");
  },
  async api(_request: { path: string; permissions: string[] }): Promise<object> {
    return {};
  },
};

/** Shows a saved file in the app that the phone has for its type. */
export const FileOpener = {
  async open({ filePath, contentType }: { filePath: string; contentType: string }): Promise<void> {
    const { data } = await Filesystem.readFile({ path: filePath });
    await Filesystem.deleteFile({ path: filePath }); // it becomes one of the browser's own downloads instead
    const bytes = Uint8Array.from(atob(data as string), (byte) => byte.charCodeAt(0));
    save(new Blob([bytes], { type: contentType }), filePath.slice(filePath.lastIndexOf("/") + 1));
  },
};
