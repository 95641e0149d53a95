/** There is one login at a time. */
export const presentLogin = {
  end: new AbortController(),
  /** Settles once the last one that was sent is answered and, if it had ended by then, has left no session. */
  sent: undefined as Promise<unknown> | undefined,
};

/** The next login waits until this has settled, and so does whoever leaves the page. */
export function holdLogins(settling: Promise<unknown>): Promise<void> {
  const over = () => {
    presentLogin.sent = undefined;
  };
  const settled = settling.then(over, over);
  presentLogin.sent = settled;
  return settled;
}

/** Returns what is still to wait for, if anything: a phone breaks no call off. */
export function endLogin(): Promise<unknown> | undefined {
  presentLogin.end.abort();
  return presentLogin.sent;
}
