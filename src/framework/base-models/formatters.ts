/** Fills each `{key}` of a text with the value of that key. */
export const format = (text: string, values: Record<string, unknown>): string =>
  text.replace(/\{(\w+)\}/g, (place, key) => (key in values ? String(values[key] ?? "") : place));
