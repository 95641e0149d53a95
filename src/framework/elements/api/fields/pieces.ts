/** A text cut into pieces of the given lengths. What is beyond them is left out. */
export function pieces(text: string, lengths: readonly number[]): string[] {
  let rest = text;
  return lengths.map((length) => {
    const piece = rest.slice(0, length);
    rest = rest.slice(length);
    return piece;
  });
}
