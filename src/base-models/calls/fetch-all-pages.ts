/** Which part of a list is asked for. */
interface Page {
  limit: number;
  offset: number;
}

/**
 * A list that the bank answers by pages: `fetchAllPages((page) => fetchList("data", { url, query: page }))`. It is read on until a page brings nothing
 * new, as a short one may be all that the bank answers at once, or until a page `isEnough`.
 */
export async function fetchAllPages<Entry>(
  fetchPage: (page: Page, number: number) => Promise<readonly Entry[]>,
  isEnough?: (page: readonly Entry[]) => boolean,
): Promise<Entry[]> {
  const all: Entry[] = [];
  const seen = new Set<string>();
  for (let number = 1, offset = 0; ; number++) {
    const page = await fetchPage({ limit: 1000, offset }, number);
    const texts = page.map((entry) => JSON.stringify(entry));
    const added = page.filter((_, at) => !seen.has(texts[at]!));
    all.push(...added);
    if (!added.length || isEnough?.(page)) return all;
    for (const text of texts) seen.add(text);
    offset += page.length;
  }
}
