/**
 * Closes all direction marks that a text opens, and removes closing marks that don't belong to any. So the text can't change the direction
 * of anything next to it, or end its own isolation.
 */
export function closed(text: string): string {
  const ends: string[] = [];
  const own = text.replace(/[\u202a-\u202e\u2066-\u2069]/g, (sign) => {
    if (sign !== "\u202c" && sign !== "\u2069") {
      ends.unshift(sign < "\u2066" ? "\u202c" : "\u2069");
      return sign;
    }
    // The end of an isolation also closes everything that was opened within it. The end of an embedding closes only the embedding.
    const at = sign === "\u2069" ? ends.indexOf(sign) : ends[0] === sign ? 0 : -1;
    ends.splice(0, at + 1);
    return at < 0 ? "" : sign;
  });
  return own + ends.join("");
}

/** Removes direction marks, for programs that would take these invisible characters for a part of a number or name. */
export const withoutDirections = (text: string): string => text.replace(/[\u061c\u200e\u200f\u202a-\u202e\u2066-\u2069]/g, "");
