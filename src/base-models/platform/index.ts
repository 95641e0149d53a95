import { shellDevice } from "@/base-models/device";
import type { FailedCall, Request } from "@/base-models/request";
import * as browser from "./default";

export type Download = Pick<Request, "url" | "type" | "data" | "headers">;

export interface Shared {
  title: string;
  text?: string;
  picture?: File;
}

/** Functions that both browsers and the phone shell have, each with its own implementation. */
export interface Common {
  /** Returns the start of all service addresses or, with `web`, of the bank's OAuth pages. */
  getServerURL(web?: boolean): string;
  /** Saves or shows the document at a complete address. Resolves once that is done or `failed` has been called with the reason. */
  downloadFile(request: Download, token: string | undefined, failed: (call: FailedCall) => void): Promise<void>;
  /** Saves a document that the app itself has made. */
  saveDocument(document: Blob, name: string): Promise<void>;
  /** Shares a text or a picture with another app on the device. Check `mayShare` first. Also resolves if the user cancels. */
  share(what: Shared): Promise<void>;
  /** Leaves the app after its session has ended. */
  logOut(afterLogout?: () => void, authenticator?: string): void;
}

/** Functions that only browsers have. */
export interface BrowserOnly {
  print(): void;
}

/** Functions that only the phone shell has. */
export interface PhoneOnly {
  /** Adds headers by which the server recognises the phone. */
  addHeader(headers: Record<string, string>): void;
  setAuthToken(token: string): void;
  getServerType(): string;
  getTLVURL(): string;
  getLoginScope(): string;
  getOfflineScope(): string;
  getXTokenType(): string;
  getChatbotConfig(): { chatbot_id: string; chatbot_url: string };
  /** Makes Back wait for a pending login, until `answered` resolves: it may lead to another page. */
  holdBack(answered: Promise<unknown>): void;
  /** Registers this phone with the bank. */
  registerDevice(): Promise<unknown>;
  /** Runs the phone's own tasks after a login. */
  postLogin(): void;
  /** Calls back if the phone's PIN or pattern belongs to this user. */
  showSecuritySettings(owner: string, callback: (own: true) => void): void;
  closeApp(): void;
}

export interface Platform {
  /** Runs an operation by name. Returns null for the phone shell's own operations in a browser, and for a browser's in the phone shell. */
  callBehaviour<Name extends keyof Common>(operation: Name, ...args: Parameters<Common[Name]>): ReturnType<Common[Name]>;
  callBehaviour<Name extends keyof OnlyOne>(operation: Name, ...args: Parameters<OnlyOne[Name]>): ReturnType<OnlyOne[Name]> | null;
}

type OnlyOne = PhoneOnly & BrowserOnly;

/** True if this device can print. The phone shell's web view can't. */
export const mayPrint = !shellDevice;

/** True if this device can share. Phones can, but not all browsers. */
export const mayShare = (): boolean => !!shellDevice || "share" in navigator;

let instance: Promise<Platform> | undefined;

/** Returns the page's platform, a browser or the phone shell, once it's ready. */
export const getInstance = (): Promise<Platform> => (instance ??= choose());

async function choose(): Promise<Platform> {
  const operations: Common & Partial<OnlyOne> = shellDevice ? await import("./mobile").then(({ start }) => start()) : browser;
  return {
    callBehaviour: (operation: keyof typeof operations, ...args: never[]) => (operations[operation] as Operation)?.(...args) ?? null,
  };
}

type Operation = ((...args: never[]) => never) | undefined;
