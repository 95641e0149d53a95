/** There is one login at a time. */
export const presentLogin = {
  /** In small letters. */
  user: "",
  end: new AbortController(),
  /** Settles once the last one that was sent is answered and, if it had ended by then, has left no session. */
  sent: undefined as Promise<unknown> | undefined,
};

/** Ends it, unless it is this user's. Returns what is still to wait for, if anything: a phone breaks no call off. */
export function endLogin(butOf?: string): Promise<unknown> | undefined {
  if (butOf?.toLowerCase() !== presentLogin.user) presentLogin.end.abort();
  return presentLogin.sent;
}
