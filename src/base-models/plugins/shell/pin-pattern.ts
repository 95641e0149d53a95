import { Capacitor, registerPlugin } from "@capacitor/core";
import { Preferences } from "@capacitor/preferences";
import type { AccessControl, BiometryType, NativeBiometricPlugin } from "@capgo/capacitor-native-biometric";
import { nls as generic } from "@/resources/nls/generic";

const ownerKey = "pin_pattern_owner";
const key = "pin_pattern_token";
const attempts = 3;

/** The phone's key store, and its check of fingerprints and faces. Only the native code of this package is used: the rest does nothing. */
const KeyStore = registerPlugin<NativeBiometricPlugin>("NativeBiometric");
const hasKeyStore = Capacitor.isNativePlatform();

/**
 * Stores the encrypted token, on phones in the key store. A PIN has few digits: anyone who could copy the encrypted token from the phone
 * could soon have tried them all.
 */
const Safe: Pick<typeof Preferences, "get" | "set" | "remove"> = hasKeyStore
  ? {
      get: (entry) => KeyStore.getData(entry).catch(() => ({ value: null })),
      set: (entry) => KeyStore.setData(entry),
      remove: (entry) => KeyStore.deleteData(entry),
    }
  : Preferences;

/** Data that is saved with this opens only with the fingerprints or faces that the phone knows at that time. */
const ofTheseOnly: AccessControl.BIOMETRY_CURRENT_SET = 1;
const face: BiometryType.FACE_ID = 2;
/** The phone's error codes for a check that was cancelled by the user, by another app or by the screen lock. */
const brokenOff = ["11", "15", "16", "17"];
const nothingKept = "21";

/** A token that was encrypted with a PIN or pattern. */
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

/** Encrypts a token, so that only the secret decrypts it. */
async function lock(token: string, secret: string): Promise<Box> {
  const salt = crypto.getRandomValues(new Uint8Array(16));
  const iv = crypto.getRandomValues(new Uint8Array(12));
  const content = await crypto.subtle.encrypt({ name: "AES-GCM", iv }, await keyOf(secret, salt), new TextEncoder().encode(token));
  return { salt: textOf(salt), iv: textOf(iv), content: textOf(content), failures: 0 };
}

/** Returns the token after the phone has checked the user's fingerprint or face. */
async function lookAtOwner(title: string): Promise<string> {
  try {
    return (await KeyStore.getSecureData({ key, title, reason: title, negativeButtonText: generic.common.cancel })).value;
  } catch (error) {
    const { code = "" } = error as { code?: string };
    if (brokenOff.includes(code)) throw refusal("fp_cancelled");
    const isKept = code !== nothingKept && (await KeyStore.isDataSaved({ key })).isSaved;
    throw refusal(isKept ? "fp_error" : "fp_changed");
  }
}

/** Signs the phone's owner in with a PIN, a pattern, a fingerprint or a face. */
export const PinPattern = {
  async getOwner(): Promise<{ owner: string | null }> {
    return { owner: (await Preferences.get({ key: ownerKey })).value };
  },

  /**
   * Returns whether the phone recognises its owner's fingerprint or face. Empty if it doesn't, or not reliably enough to protect a token.
   */
  async getBody(): Promise<{ method?: "touchID" | "faceID" }> {
    if (!hasKeyStore) return {};
    const { strongBiometryIsAvailable, biometryType } = await KeyStore.isAvailable();
    return strongBiometryIsAvailable ? { method: biometryType === face ? "faceID" : "touchID" } : {};
  },

  /** Stores the token that the bank has issued for this phone. It's protected by the secret or, without one, by a fingerprint or face. */
  async enroll({ owner, secret, token }: { owner: string; secret?: string; token: string }): Promise<void> {
    if (secret === undefined && !hasKeyStore) throw refusal("fp_error");
    await Safe.remove({ key }).catch(() => {}); // the token of an earlier way to sign in, if there is one
    if (secret !== undefined) await Safe.set({ key, value: JSON.stringify(await lock(token, secret)) });
    else
      await KeyStore.setData({ key, value: token, accessControl: ofTheseOnly }).catch(() => {
        throw refusal("fp_error");
      });
    await Preferences.set({ key: ownerKey, value: owner });
  },

  /**
   * Returns the token. Without a secret, the phone checks a fingerprint or face, in a window with this title. Fails with the `code`
   * "invalid" or, after the last attempt, "locked". After a check of a fingerprint or face, the `code` is "fp_changed", "fp_error" or
   * "fp_cancelled".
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
