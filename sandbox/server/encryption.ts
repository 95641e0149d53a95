import { constants, generateKeyPairSync, type KeyObject, privateDecrypt, randomUUID } from "node:crypto";
import { refuse, say } from "./refusal";
import { stored } from "./state";

/** How passwords are encrypted. If encryption is disabled, they are sent as typed. */
export const encryption = stored(() => ({ enabled: true, digest: "SHA-256" as "SHA-1" | "SHA-256" }));

let pair: { publicKey: KeyObject; privateKey: KeyObject } | undefined;
const keys = () => {
  pair ??= generateKeyPairSync("rsa", { modulusLength: 2048 });
  return pair;
};

/** Discards the keys. New ones are created when they are next needed. */
export const renewKeys = (): void => {
  pair = undefined;
};

/** The public key, whole and as its two numbers in base64url. Empty if encryption is disabled. */
export function publicKey() {
  if (!encryption.enabled) return {};
  const { n, e } = keys().publicKey.export({ format: "jwk" });
  const publicKey = keys().publicKey.export({ format: "der", type: "spki" }).toString("base64");
  return { publicKey, modulus: n, publicExponent: e, digest: encryption.digest };
}

/** Salts that were given out and haven't been used yet, with the time when they were given out. */
const salts = stored(() => new Map<string, number>());

export function newSalt(): string {
  const salt = randomUUID();
  salts.set(salt, Date.now());
  return salt;
}

const spent = new Set<string>();

/** Decrypts the values of a request. They share a salt, which becomes invalid once the request is accepted. */
export function readingSecrets<T>(read: () => T): T {
  spent.clear();
  const result = read();
  for (const salt of spent) salts.delete(salt);
  return result;
}

/** How an encrypted value is sent: percent-encoded, or as it is. Each resource accepts only one of the two. */
export type Form = "escaped" | "bare";

/** Returns what the user has typed into a field that some screens encrypt and others don't. */
export function plain(value: unknown, form: Form = "escaped"): string {
  const text = String(value ?? "");
  return /^[\w+/=%]{300,}$/.test(text) ? decrypted(text, form) : text;
}

/** Decrypts a value that was encrypted together with its salt, as `{value} {salt}`. */
export function decrypted(text: string, form: Form = "escaped"): string {
  if (!encryption.enabled) return form === "bare" ? text : decodeURIComponent(text);
  if (text.includes("%") === (form === "bare")) refuse("PERN_SEC_0013", say`This value must be sent ${form}.`);
  const [, value, salt] =
    /^(.*) (\S+)$/s.exec(opened(form === "bare" ? text : decodeURIComponent(text))) ??
    refuse("PERN_SEC_0011", "The value carries no salt.");
  if (!salts.has(salt!)) refuse("PERN_SEC_0012", "The salt was already used or isn't the bank's.");
  spent.add(salt!);
  return value!;
}

function opened(text: string): string {
  try {
    const data = Buffer.from(text, "base64");
    const oaepHash = encryption.digest.replace("-", "").toLowerCase();
    return privateDecrypt({ key: keys().privateKey, padding: constants.RSA_PKCS1_OAEP_PADDING, oaepHash }, data).toString();
  } catch {
    return refuse("PERN_SEC_0010", "The value isn't encrypted with the bank's key.");
  }
}
