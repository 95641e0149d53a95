import { getInstance } from "@/base-models/platform";
import { notSent } from "@/base-models/service/reply";
import { forgetTokens } from "@/base-models/service-base";
import { currentLogin, endLogin, holdLogins } from "@/base-models/session/current-login";
import { presentPage } from "@/base-models/session/current-page";
import { endOtherLogins, tellSignedIn } from "./other-windows";
import { isSessionOf, isShownElsewhere } from "./session-in-use";
import { endUnwanted, forgetUnheard } from "./sign-out";

/** What `undoLogin` does for the last login that was accepted. */
let undo = () => {};

/**
 * Ends the session of the last login that was accepted. It stays if another window showed the same user before that login, or has sent a login since.
 */
export const undoLogin = (): void => undo();

/**
 * Sends every login. There is one at a time: it ends with its page, and once somebody logs in anew or out. One that has ended leaves no session,
 * whatever has become of its answer, and the next isn't sent before that is so. It fails as a call that wasn't sent.
 */
export function soleLogin<Ready, Outcome extends { kind: string }>(
  userName: string,
  getReady: (user: string) => Promise<Ready>,
  send: (ready: Ready) => Promise<Outcome>,
): Promise<Outcome> {
  endLogin();
  const user = userName.trim().toLowerCase();
  const end = new AbortController();
  const page = presentPage();
  currentLogin.end = end;

  const attempt = async () => {
    const ready = await getReady(user);
    const goesOn = await isShownElsewhere(user); // the bank ends his session in the other window for the new one
    await currentLogin.sent; // only now: what hangs before a login is sent holds up nobody
    if (end.signal.aborted || page.aborted) throw notSent();
    if (!goesOn) page.addEventListener("abort", () => end.abort());
    const isLast = endOtherLogins();
    const sent = send(ready);
    const settle = async (isDone: boolean) => {
      // The browser may have taken the answer of a login that was cut off, or take it while the bank is first asked.
      const isTaken = async () => !goesOn && ((await isSessionOf(user)) || (await isSessionOf(user))) && isLast();
      if (end.signal.aborted) return (isDone || (await isTaken())) && endUnwanted();
      if (!isDone) return;
      forgetUnheard();
      undo = () => void (!goesOn && isLast() && holdLogins(endUnwanted()));
      if (!page.aborted) return;
      forgetTokens();
      tellSignedIn(user);
    };
    const settled = holdLogins(
      sent.then(
        ({ kind }) => settle(kind === "done"),
        () => settle(false),
      ),
    );
    (await getInstance()).callBehaviour("holdBack", settled);
    return sent;
  };
  return new Promise((resolve, reject) => {
    for (const signal of [end.signal, page]) signal.addEventListener("abort", () => reject(notSent()));
    attempt().then(resolve, reject);
  });
}
