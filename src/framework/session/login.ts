import { getInstance } from "@/base-models/platform";
import { notSent } from "@/base-models/service/reply";
import { forgetTokens } from "@/base-models/service-base";
import { currentLogin, endLogin, holdLogins } from "@/base-models/session/current-login";
import { pageSignal } from "@/base-models/session/page-signal";
import { endOtherLogins, tellSignedIn } from "./other-windows";
import { isShownElsewhere } from "./session-in-use";
import { endUnwantedSession } from "./sign-out";
import { isSessionOf } from "./signed-in-user";

let undo = () => {};

/**
 * Ends the session of the last accepted login, for a user who presses Back or stops loading before the next page has come. The session
 * stays if a window already showed the same user before the login, or if another window has sent a login since.
 */
export const undoLogin = (): void => undo();

/**
 * Calls `react` if the user stops loading the next page, e.g. by Esc. Not all browsers report this. One might also do so when the next page
 * takes over, so this first makes sure that the present one stays.
 */
export function onStopped(react: () => void): void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  addEventListener("pagehide", () => clearTimeout(timer), { once: true });
  window.navigation?.addEventListener("navigate", ({ destination, signal }) => {
    clearTimeout(timer); // the last signal was only aborted for this, e.g. as the page has changed its address
    if (destination.sameDocument) return; // only a new entry in the history
    signal.addEventListener("abort", () => {
      timer = setTimeout(react, 500);
    });
  });
}

/**
 * Sends a login. There is only one at a time: "Cancel", leaving the page, and another login or signing out in any window cancel it. Then
 * this fails like a request that wasn't sent, and any session that the bank has opened is ended before the next login is sent, unless
 * another window shows the same user.
 *
 * `prepare` runs first, e.g. to encrypt the password. It gets the user name in lower case.
 */
export function attemptLogin<Prepared, Outcome extends { kind: string }>(
  userName: string,
  prepare: (user: string) => Promise<Prepared>,
  send: (prepared: Prepared) => Promise<Outcome>,
): Promise<Outcome> {
  endLogin();
  const user = userName.trim().toLowerCase();
  const login = new AbortController();
  const page = pageSignal();
  currentLogin.end = login;

  const attempt = async () => {
    const prepared = await prepare(user);
    // If another window shows the same user, the bank replaces its session with the new one. That window needs the new one then, so leaving
    // this page doesn't cancel the login.
    const isShared = await isShownElsewhere(user);
    await currentLogin.sent; // a cancelled login may have a session to end
    if (login.signal.aborted || page.aborted) throw notSent();
    if (!isShared) page.addEventListener("abort", () => login.abort());

    const isLast = endOtherLogins();
    const sent = send(prepared);
    // The browser may have taken the session from a response that was cut off, or take it while the bank is first asked.
    const hasLeftSession = async () => !isShared && ((await isSessionOf(user)) || (await isSessionOf(user))) && isLast();
    const settle = async (isAccepted: boolean) => {
      if (login.signal.aborted) {
        if (isAccepted || (await hasLeftSession())) await endUnwantedSession();
      } else if (isAccepted) {
        tellSignedIn(user);
        if (page.aborted) forgetTokens(); // they were meant for the next page
        undo = () => void (!isShared && isLast() && holdLogins(endUnwantedSession()));
      }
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
    for (const signal of [login.signal, page]) signal.addEventListener("abort", () => reject(notSent()));
    attempt().then(resolve, reject);
  });
}
