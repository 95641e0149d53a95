import { configuration } from "@/base-models/constants/constants";
import { baseService, fetchRecord } from "@/base-models/service-base";

/** An RSA key as base64url texts. */
interface PublicKey {
  /** Missing if the bank accepts passwords as they were entered. */
  modulus?: string;
  publicExponent?: string;
  /** The hash for the encryption. SHA-256 if this is missing. */
  digest?: "SHA-1" | "SHA-256" | "SHA-384" | "SHA-512";
}

/** Reads the key and salt for the encryption of passwords. Undefined if the bank has no key, as it then has no salt either. */
async function fetchMeans(quietly = false) {
  const how = { showMessage: !quietly, selfLoader: quietly };
  const key: PublicKey | undefined = await fetchRecord("publicKeyDTO", { url: "publicKey", throttle: false, ...how });
  if (!key?.modulus) return undefined;
  const { saltDTO }: { saltDTO: { id: string } } = await baseService.add({ url: "salt", readOnly: true, ...how });
  return { key: await keyOf(key), salt: decodeURIComponent(saltDTO.id) };
}

const keyOf = ({ modulus, publicExponent = "AQAB", digest = configuration.passwordDigest }: PublicKey) =>
  crypto.subtle.importKey("jwk", { kty: "RSA", n: modulus, e: publicExponent }, { name: "RSA-OAEP", hash: digest }, false, ["encrypt"]);

/** The key and salt that were requested in advance. They are used only once and not for long, as the bank may change its key. */
let ahead: ReturnType<typeof fetchMeans> | undefined;
const patience = 60_000;

/** Requests the key and salt in advance, while the user is still typing a password. */
export function getReady(): void {
  const means = fetchMeans(true);
  const forget = () => {
    if (ahead === means) ahead = undefined;
  };
  ahead = means;
  means.then(() => setTimeout(forget, patience), forget);
}

// `Encrypted` and `EncryptedBare` are sent as texts. They have types of their own so that each record shows which one it contains, also in
// the description for banks.

/**
 * The entered value and the salt, separated by a space, encrypted with the bank's key, in Base64 and escaped as in an address: "%2B" for
 * "+". If the bank has no key, the entered value, escaped.
 */
export interface Encrypted {
  readonly sentAs: "escaped";
}

/**
 * The entered value and the salt, separated by a space, encrypted with the bank's key and in Base64. If the bank has no key, the entered
 * value.
 */
export interface EncryptedBare {
  readonly sentAs: "bare";
}

interface Forms {
  escaped: Encrypted;
  bare: EncryptedBare;
}

/**
 * Encrypts passwords and PINs with a new salt from the bank. If the bank has no key, they stay as entered. By default they are escaped, as
 * the bank expects it in a body or a proof. "bare" is for forms, which escape values themselves, and for the few places where the bank
 * expects the plain value.
 */
export async function encrypt<const Values extends string | readonly string[], Form extends keyof Forms = "escaped">(
  values: Values,
  form?: Form,
): Promise<Values extends string ? [Forms[Form]] : { -readonly [At in keyof Values]: Forms[Form] }> {
  const all = await encrypted([values].flat());
  return (form === "bare" ? all : all.map(encodeURIComponent)) as never;
}

/** Like `encrypt`, but for passwords that an access manager may check in front of the bank: it gets them as entered. */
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
