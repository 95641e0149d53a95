/**
 * Removes spaces around search criteria, e.g. those that were pasted with a name. The record itself is changed, as pages use it again to
 * repeat the search or to save the result.
 */
export function dropBlanks(criteria: object): void {
  for (const [name, wanted] of Object.entries(criteria)) if (typeof wanted === "string") Object.assign(criteria, { [name]: wanted.trim() });
}
