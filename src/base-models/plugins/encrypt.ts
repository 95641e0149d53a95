import { configuration } from "@/base-models/constants/constants";
import { baseService, fetchRecord } from "@/base-models/service-base";

/** An RSA key as base64url texts. */
interface PublicKey {
  /** Missing at a bank that takes passwords as they were typed. */
  modulus?: string;
  publicExponent?: string;
  /** With which hash, if not with SHA-256. */
  digest?: "SHA-1" | "SHA-256" | "SHA-384" | "SHA-512";
}

/** What passwords are encrypted with. A bank without a key gives out no salt either. */
async function fetchMeans(quietly = false) {
  const how = { showMessage: !quietly, selfLoader: quietly };
  const key: PublicKey | undefined = await fetchRecord("publicKeyDTO", { url: "publicKey", throttle: false, ...how });
  if (!key?.modulus) return undefined;
  const { saltDTO }: { saltDTO: { id: string } } = await baseService.add({ url: "salt", readOnly: true, ...how });
  return { key: await keyOf(key), salt: decodeURIComponent(saltDTO.id) };
}

const keyOf = ({ modulus, publicExponent = "AQAB", digest = configuration.passwordDigest }: PublicKey) =>
  crypto.subtle.importKey("jwk", { kty: "RSA", n: modulus, e: publicExponent }, { name: "RSA-OAEP", hash: digest }, false, ["encrypt"]);

/** Key and salt that were asked for ahead of need. They serve once, and not for long: the bank may change its key. */
let ahead: ReturnType<typeof fetchMeans> | undefined;
const patience = 60_000;

/** For a form whose user is still typing the password. */
export function getReady(): void {
  const means = fetchMeans(true);
  const forget = () => {
    if (ahead === means) ahead = undefined;
  };
  ahead = means;
  means.then(() => setTimeout(forget, patience), forget);
}

// Both travel as texts. Types take them for none, so that each record that sends one says so, and banks read it.

/**
 * What was typed and the salt, with a blank between them, encrypted with the bank's key and in Base64, which is escaped as in an address: "%2B" for
 * "+". Where the bank has no key, what was typed, escaped.
 */
export interface Encrypted {
  readonly sentAs: "escaped";
}

/**
 * What was typed and the salt, with a blank between them, encrypted with the bank's key and in Base64. Where the bank has no key, what was typed.
 */
export interface EncryptedBare {
  readonly sentAs: "bare";
}

interface Forms {
  escaped: Encrypted;
  bare: EncryptedBare;
}

/**
 * Encrypts passwords and PINs for their way to the bank, each with the salt that the bank has just given out. A bank without a key gets them as
 * typed. They are escaped as the bank reads them in a body or a proof; "bare" is for a form, which escapes by itself, and for the few places
 * where the bank wants the value as it is.
 */
export async function encrypt<const Values extends string | readonly string[], Form extends keyof Forms = "escaped">(
  values: Values,
  form?: Form,
): Promise<Values extends string ? [Forms[Form]] : { -readonly [At in keyof Values]: Forms[Form] }> {
  const all = await encrypted([values].flat());
  return (form === "bare" ? all : all.map(encodeURIComponent)) as never;
}

/** The same where an access manager may check the passwords in front of the bank: it expects them as typed. */
export const encryptPasswords: typeof encrypt = async (values, form) =>
  configuration.authenticator === "QUMAAuthenticator" ? encrypt(values, form) : ([values].flat() as never);

async function encrypted(list: readonly string[]): Promise<readonly string[]> {
  const early = ahead?.catch(() => fetchMeans());
  ahead = undefined;
  const means = await (early ?? fetchMeans());
  if (!means) return list;
  const { key, salt } = means;
  return Promise.all(
    list.map(async (value) => {
      const secret = await crypto.subtle.encrypt({ name: "RSA-OAEP" }, key, new TextEncoder().encode(`${value} ${salt}`));
      return btoa(String.fromCharCode(...new Uint8Array(secret)));
    }),
  );
}
