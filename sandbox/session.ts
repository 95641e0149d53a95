/*
 * Opens and closes sessions, and gives anyone the public key and fresh salts.
 */
import { newSalt, publicKey } from "./server/encryption";
import { by, get, post, remove } from "./server/resource";
import { openSession } from "./server/session";

export default [
  by("anyone", [
    post("session", ({ visit }) => {
      // A session that's already open is kept, so repeating the call doesn't replace it.
      visit.session ??= openSession();
    }),
    get("publicKey", () => ({ publicKeyDTO: publicKey() })),
    post("salt", () => ({ saltDTO: { id: encodeURIComponent(newSalt()) } })),
  ]),
  by("visitor", [
    post("session/nonce", () => {}),
    remove("session", ({ visit }) => {
      visit.session!.ended = "closed";
      visit.session = undefined;
    }),
  ]),
];
