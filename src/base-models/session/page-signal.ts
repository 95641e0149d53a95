let page = new AbortController();

/** Returns a signal that aborts as soon as the user chooses another page. */
export const pageSignal = (): AbortSignal => page.signal;

/** Aborts the signal. Call this when the user has chosen another page. */
export function endPage(): void {
  page.abort();
  page = new AbortController();
}
