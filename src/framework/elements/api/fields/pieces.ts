/** Cuts a text into pieces of the given lengths. The rest is left out. */
export function pieces(text: string, lengths: readonly number[]): string[] {
  let rest = text;
  return lengths.map((length) => {
    const piece = rest.slice(0, length);
    rest = rest.slice(length);
    return piece;
  });
}
