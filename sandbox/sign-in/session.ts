import { newSalt, publicKey } from "../server/encryption";
import { phoneUser } from "../server/phone-token";
import { refuse } from "../server/refusal";
import { by, get, post, remove } from "../server/resource";
import { openSession, ownSession, type Visit } from "../server/session";

const sessionOf = ({ session }: Visit) => session ?? refuse("PERN_COM_0401", "Open a session first.", 401);

export default by("anyone", [
  post("session", ({ visit }) => {
    visit.session ??= openSession();
  }),
  /**
   * Like every response, this one brings as many tokens as `x-noncecount` asks for. It contains nothing else. A phone's own token opens a
   * session.
   */
  post("session/nonce", ({ visit, headers }) => {
    const user = phoneUser(headers.get("Authorization"));
    if (user && visit.session?.user !== user) visit.session = openSession(user);
    sessionOf(visit);
  }),
  remove("session", ({ visit }) => {
    ownSession(sessionOf(visit)).ended = "closed";
    visit.session = undefined;
  }),
  get("publicKey", () => ({ publicKeyDTO: publicKey() })),
  post("salt", () => ({ saltDTO: { id: encodeURIComponent(newSalt()) } })),
]);
