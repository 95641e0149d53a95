/** There is one login at a time. */
export const presentLogin = {
  end: new AbortController(),
  /** Settles once the last one that was sent is answered and, if it had ended by then, has left no session. */
  sent: undefined as Promise<unknown> | undefined,
};

/** Returns what is still to wait for, if anything: a phone breaks no call off. */
export function endLogin(): Promise<unknown> | undefined {
  presentLogin.end.abort();
  return presentLogin.sent;
}
