import { baseService } from "@/framework/base-models/service-base";
import { configuration } from "@/framework/constants/constants";

interface PublicKey {
  publicKeyDTO: { publicKey?: string; modulus: string; publicExponent: string; digest?: string };
}

const fetchPublicKey = (quietly = false): Promise<PublicKey> =>
  baseService.fetch({ url: "publicKey", throttle: false, showMessage: !quietly, selfLoader: quietly });
const fetchSalt = (): Promise<{ saltDTO: { id: string } }> => baseService.add({ url: "salt", onlyAsks: true });

/** A key that was asked for ahead of need. It serves once, and not for long: the bank may change it. */
let ahead: Promise<PublicKey> | undefined;
const patience = 60_000;

/** For a form whose user is still typing the password. */
export function readKeyAhead(): void {
  const key = fetchPublicKey(true);
  const forget = () => {
    if (ahead === key) ahead = undefined;
  };
  ahead = key;
  key.then(() => setTimeout(forget, patience), forget);
}

/**
 * Encrypts passwords for their way to the bank, each with the salt that the bank has just given out. A bank without a key gets them as
 * typed. A value still has to be escaped for its place in an address or a header.
 */
export async function encrypt(values: string | string[]): Promise<string[]> {
  const list = [values].flat();
  const known = ahead?.catch(() => fetchPublicKey());
  ahead = undefined;
  const { publicKeyDTO } = await (known ?? fetchPublicKey());
  if (!publicKeyDTO.publicKey) return list;
  const { saltDTO } = await fetchSalt();
  const salt = decodeURIComponent(saltDTO.id);
  const { modulus, publicExponent, digest = configuration.passwordDigest } = publicKeyDTO;
  const key = await crypto.subtle.importKey(
    "jwk",
    { kty: "RSA", n: modulus, e: publicExponent },
    { name: "RSA-OAEP", hash: digest },
    false,
    ["encrypt"],
  );
  return Promise.all(
    list.map(async (value) => {
      const secret = await crypto.subtle.encrypt({ name: "RSA-OAEP" }, key, new TextEncoder().encode(`${value} ${salt}`));
      return btoa(String.fromCharCode(...new Uint8Array(secret)));
    }),
  );
}
