/** Nobody looks for the blank that he has pasted with a name or a number. By the entries pages search anew and save what was found. */
export function dropBlanks(criteria: object): void {
  for (const [name, wanted] of Object.entries(criteria)) if (typeof wanted === "string") Object.assign(criteria, { [name]: wanted.trim() });
}
