/** All windows share one session. Each that would lose something with it holds a lock, which the browser takes back when the window is gone. */
const lock = "session-needed";
const own = `${lock}-${Math.random()}`;

/** From now on this window needs the session, until it calls what this returns, or is left. */
export function needSession(): () => void {
  let letGo = () => {};
  const needed = new Promise<void>((resolve) => {
    letGo = resolve;
  });
  navigator.locks?.request(own, { mode: "shared" }, () => needed).catch(() => {}); // without a secure connection browsers have none
  addEventListener("pagehide", letGo, { once: true });
  return letGo;
}

/** Whether another window would lose something if the session ended now. */
export async function isNeededElsewhere(): Promise<boolean> {
  const locks = await navigator.locks?.query().catch(() => undefined);
  return !!locks?.held?.some(({ name }) => name?.startsWith(lock) && name !== own);
}
