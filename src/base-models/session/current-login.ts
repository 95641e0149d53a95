/** This page's login. There is only one at a time. */
export const currentLogin = {
  /** Cancels the login. */
  end: new AbortController(),
  /**
   * Resolves once the last login that was sent has been answered, and the bank has been asked to end an unwanted session, if there is one.
   * Undefined if there is nothing to wait for.
   */
  sent: undefined as Promise<unknown> | undefined,
};

/** Makes the next login wait for `settling`. Another page opens only after that, too. */
export function holdLogins(settling: Promise<unknown>): Promise<void> {
  const over = () => {
    currentLogin.sent = undefined;
  };
  const settled = settling.then(over, over);
  currentLogin.sent = settled;
  return settled;
}

/** Cancels the login. Returns what there is still to wait for, if anything: the phone's app can't stop a request that has been sent. */
export function endLogin(): Promise<unknown> | undefined {
  currentLogin.end.abort();
  return currentLogin.sent;
}
