/** There is one login at a time. */
export const currentLogin = {
  end: new AbortController(),
  /** Settles once the last one that was sent is answered and, if it had ended by then, has left no session. */
  sent: undefined as Promise<unknown> | undefined,
};

/** The next login waits until this has settled, and so does whoever leaves the page. */
export function holdLogins(settling: Promise<unknown>): Promise<void> {
  const over = () => {
    currentLogin.sent = undefined;
  };
  const settled = settling.then(over, over);
  currentLogin.sent = settled;
  return settled;
}

/** Returns what is still to wait for, if anything: a phone breaks no call off. */
export function endLogin(): Promise<unknown> | undefined {
  currentLogin.end.abort();
  return currentLogin.sent;
}
