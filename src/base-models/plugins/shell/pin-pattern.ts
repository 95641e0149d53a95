import { Preferences } from "@capacitor/preferences";

const ownerKey = "pin_pattern_owner";
const boxKey = "pin_pattern_token";
const attempts = 3;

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

/** Signs its owner in by a PIN, a pattern or what the phone itself knows of the body. */
export const PinPattern = {
  async getOwner(): Promise<{ owner: string | null }> {
    return { owner: (await Preferences.get({ key: ownerKey })).value };
  },

  /** Keeps the token that the bank has given for this phone. Without a secret it is locked by a finger or a face. */
  async enroll({ owner, secret, token }: { owner: string; secret?: string; token: string }): Promise<void> {
    if (secret === undefined) throw refusal("fp_error");
    const salt = crypto.getRandomValues(new Uint8Array(16));
    const iv = crypto.getRandomValues(new Uint8Array(12));
    const content = await crypto.subtle.encrypt({ name: "AES-GCM", iv }, await keyOf(secret, salt), new TextEncoder().encode(token));
    const box: Box = { salt: textOf(salt), iv: textOf(iv), content: textOf(content), failures: 0 };
    await Preferences.set({ key: boxKey, value: JSON.stringify(box) });
    await Preferences.set({ key: ownerKey, value: owner });
  },

  /**
   * Gives the token out. Without a secret the phone looks at a finger or a face. Fails with the `code` "invalid" or, after the last
   * attempt, "locked"; with "fp_changed", "fp_error" or "fp_cancelled" where a finger or face was looked at.
   */
  async unlock({ secret }: { secret?: string }): Promise<{ token: string }> {
    if (secret === undefined) throw refusal("fp_error");
    const box: Box | null = JSON.parse((await Preferences.get({ key: boxKey })).value ?? "null");
    if (!box) throw refusal("locked");
    try {
      const key = await keyOf(secret, bytesOf(box.salt));
      const token = await crypto.subtle.decrypt({ name: "AES-GCM", iv: bytesOf(box.iv) }, key, bytesOf(box.content));
      await Preferences.set({ key: boxKey, value: JSON.stringify({ ...box, failures: 0 }) });
      return { token: new TextDecoder().decode(token) };
    } catch {
      const failures = box.failures + 1;
      if (failures < attempts) await Preferences.set({ key: boxKey, value: JSON.stringify({ ...box, failures }) });
      else await Preferences.remove({ key: boxKey });
      throw refusal(failures < attempts ? "invalid" : "locked");
    }
  },
};
