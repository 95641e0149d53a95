import { shellDevice } from "@/base-models/device";
import type { FailedCall, Request } from "@/base-models/request";
import * as browser from "./default";

export type Download = Pick<Request, "url" | "type" | "data" | "headers">;

export interface Shared {
  title: string;
  text?: string;
  picture?: File;
}

/** What a browser and the phone shell each do in their own way. */
export interface Common {
  /** What stands in front of every service address; with `web`, in front of the bank's OAuth pages. */
  getServerURL(web?: boolean): string;
  /** Saves or shows the document at the request's full address. Settles when that is done or `failed` has been told why not. */
  downloadFile(request: Download, token: string | undefined, failed: (call: FailedCall) => void): Promise<void>;
  /** Saves a document that the app itself has made. */
  saveDocument(document: Blob, name: string): Promise<void>;
  /** Hands a text or a picture to another app of the device, where it can: `mayShare`. Settles also if the user thinks better of it. */
  share(what: Shared): Promise<void>;
  /** Leaves the app, whose session has ended. */
  logOut(afterLogout?: () => void, authenticator?: string): void;
}

/** What only a browser does. */
export interface BrowserOnly {
  print(): void;
}

/** What only the phone shell does. */
export interface PhoneOnly {
  /** Adds what tells the server which phone calls. */
  addHeader(headers: Record<string, string>): void;
  setAuthToken(token: string): void;
  getServerType(): string;
  getTLVURL(): string;
  getLoginScope(): string;
  getOfflineScope(): string;
  getXTokenType(): string;
  getChatbotConfig(): { chatbot_id: string; chatbot_url: string };
  /** Until then Back waits: it may lead to another page. */
  holdBack(answered: Promise<unknown>): void;
  /** Makes this phone known to the bank. */
  registerDevice(): Promise<unknown>;
  /** What the phone does once its user is known. */
  postLogin(): void;
  /** Calls back when the phone's PIN or pattern belongs to this user. */
  showSecuritySettings(owner: string, callback: (own: true) => void): void;
  closeApp(): void;
}

export interface Platform {
  /** Runs an operation by name. What only the phone shell does gives null in a browser, and the other way round. */
  callBehaviour<Name extends keyof Common>(operation: Name, ...args: Parameters<Common[Name]>): ReturnType<Common[Name]>;
  callBehaviour<Name extends keyof OnlyOne>(operation: Name, ...args: Parameters<OnlyOne[Name]>): ReturnType<OnlyOne[Name]> | null;
}

type OnlyOne = PhoneOnly & BrowserOnly;

/** The phone shell's web view ignores whoever wants to print. */
export const mayPrint = !shellDevice;

/** Not every browser can share, the phone itself can. */
export const mayShare = (): boolean => !!shellDevice || "share" in navigator;

let instance: Promise<Platform> | undefined;

/** The one platform of the page, once it is ready. */
export const getInstance = (): Promise<Platform> => (instance ??= choose());

async function choose(): Promise<Platform> {
  const operations: Common & Partial<OnlyOne> = shellDevice ? await import("./mobile").then(({ start }) => start()) : browser;
  return {
    callBehaviour: (operation: keyof typeof operations, ...args: never[]) => (operations[operation] as Operation)?.(...args) ?? null,
  };
}

type Operation = ((...args: never[]) => never) | undefined;
