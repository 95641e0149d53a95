/** The page that the user looks at: another each time he goes on. */
let page = new AbortController();

/** Ends with the press that leads elsewhere. */
export const presentPage = (): AbortSignal => page.signal;

export function endPage(): void {
  page.abort();
  page = new AbortController();
}
