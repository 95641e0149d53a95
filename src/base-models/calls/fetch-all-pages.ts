/** The part of a list to return: `limit` entries after the first `offset`. */
interface Page {
  limit: number;
  offset: number;
}

/**
 * Reads a list that the bank returns in pages: `fetchAllPages((page) => fetchList("data", { url, query: page }))`. A short page needn't be
 * the last one, as the bank may limit its size. So reading continues until a page has nothing new, or until `isEnough` accepts one.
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
