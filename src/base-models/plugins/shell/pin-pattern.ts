import { Capacitor, registerPlugin } from "@capacitor/core";
import { Preferences } from "@capacitor/preferences";
import type { AccessControl, BiometryType, NativeBiometricPlugin } from "@capgo/capacitor-native-biometric";
import { nls } from "@/resources/nls/generic";

const ownerKey = "pin_pattern_owner";
const key = "pin_pattern_token";
const attempts = 3;

/** The phone's key store, and its look at a finger or a face. Of its package only the native code is used: the rest is a dummy. */
const KeyStore = registerPlugin<NativeBiometricPlugin>("NativeBiometric");
const hasKeyStore = Capacitor.isNativePlatform();

/** Where the box lies. A PIN has few digits: who could copy the box from the phone would soon have tried them all. */
const Safe: Pick<typeof Preferences, "get" | "set" | "remove"> = hasKeyStore
  ? {
      get: (entry) => KeyStore.getData(entry).catch(() => ({ value: null })),
      set: (entry) => KeyStore.setData(entry),
      remove: (entry) => KeyStore.deleteData(entry),
    }
  : Preferences;

/** Only the fingers or faces that the phone knows now open what is kept so. */
const ofTheseOnly: AccessControl.BIOMETRY_CURRENT_SET = 1;
const face: BiometryType.FACE_ID = 2;
/** The phone's codes for a look that its user, another app or the lock of the screen has broken off. */
const brokenOff = ["11", "15", "16", "17"];
const nothingKept = "21";

/** A token that nobody reads without the PIN or pattern that it was locked by. */
interface Box {
  salt: string;
  iv: string;
  content: string;
  failures: number;
}

const textOf = (bytes: ArrayBuffer | Uint8Array) => btoa(String.fromCharCode(...new Uint8Array(bytes)));
const bytesOf = (text: string) => Uint8Array.from(atob(text), (character) => character.charCodeAt(0));

async function keyOf(secret: string, salt: Uint8Array<ArrayBuffer>): Promise<CryptoKey> {
  const raw = await crypto.subtle.importKey("raw", new TextEncoder().encode(secret), "PBKDF2", false, ["deriveKey"]);
  const method = { name: "PBKDF2", hash: "SHA-256", salt, iterations: 600_000 };
  return crypto.subtle.deriveKey(method, raw, { name: "AES-GCM", length: 256 }, false, ["encrypt", "decrypt"]);
}

const refusal = (code: string) => Object.assign(new Error(code), { code });

/** Locks the token into a box that only the secret opens. */
async function lock(token: string, secret: string): Promise<Box> {
  const salt = crypto.getRandomValues(new Uint8Array(16));
  const iv = crypto.getRandomValues(new Uint8Array(12));
  const content = await crypto.subtle.encrypt({ name: "AES-GCM", iv }, await keyOf(secret, salt), new TextEncoder().encode(token));
  return { salt: textOf(salt), iv: textOf(iv), content: textOf(content), failures: 0 };
}

/** Has the phone look at a finger or a face, without which it gives nothing out. */
async function lookAtOwner(title: string): Promise<string> {
  try {
    return (await KeyStore.getSecureData({ key, title, reason: title, negativeButtonText: nls.common.cancel })).value;
  } catch (error) {
    const { code = "" } = error as { code?: string };
    if (brokenOff.includes(code)) throw refusal("fp_cancelled");
    const isKept = code !== nothingKept && (await KeyStore.isDataSaved({ key })).isSaved;
    throw refusal(isKept ? "fp_error" : "fp_changed");
  }
}

/** Signs its owner in by a PIN, a pattern or what the phone itself knows of the body. */
export const PinPattern = {
  async getOwner(): Promise<{ owner: string | null }> {
    return { owner: (await Preferences.get({ key: ownerKey })).value };
  },

  /** Whether the phone knows a finger or a face of its owner's, and well enough to keep a token by it. */
  async getBody(): Promise<{ method?: "touchID" | "faceID" }> {
    if (!hasKeyStore) return {};
    const { strongBiometryIsAvailable, biometryType } = await KeyStore.isAvailable();
    return strongBiometryIsAvailable ? { method: biometryType === face ? "faceID" : "touchID" } : {};
  },

  /** Keeps the token that the bank has given for this phone. Without a secret it is locked by a finger or a face. */
  async enroll({ owner, secret, token }: { owner: string; secret?: string; token: string }): Promise<void> {
    if (secret === undefined && !hasKeyStore) throw refusal("fp_error");
    await Safe.remove({ key }).catch(() => {}); // what another way to sign in has left, if there was one
    if (secret !== undefined) await Safe.set({ key, value: JSON.stringify(await lock(token, secret)) });
    else
      await KeyStore.setData({ key, value: token, accessControl: ofTheseOnly }).catch(() => {
        throw refusal("fp_error");
      });
    await Preferences.set({ key: ownerKey, value: owner });
  },

  /**
   * Gives the token out. Without a secret the phone looks at a finger or a face, under the title. Fails with the `code` "invalid" or, after
   * the last attempt, "locked"; with "fp_changed", "fp_error" or "fp_cancelled" where a finger or face was looked at.
   */
  async unlock({ secret, title = "" }: { secret?: string; title?: string }): Promise<{ token: string }> {
    if (secret === undefined) return { token: await lookAtOwner(title) };
    const box: Box | null = JSON.parse((await Safe.get({ key })).value ?? "null");
    if (!box) throw refusal("locked");
    try {
      const opener = await keyOf(secret, bytesOf(box.salt));
      const token = await crypto.subtle.decrypt({ name: "AES-GCM", iv: bytesOf(box.iv) }, opener, bytesOf(box.content));
      await Safe.set({ key, value: JSON.stringify({ ...box, failures: 0 }) });
      return { token: new TextDecoder().decode(token) };
    } catch {
      const failures = box.failures + 1;
      if (failures < attempts) await Safe.set({ key, value: JSON.stringify({ ...box, failures }) });
      else await Safe.remove({ key });
      throw refusal(failures < attempts ? "invalid" : "locked");
    }
  },
};
